/*
 * Shows one technology of the open branch: its state, the year its unit is still waiting for and
 * the progress of its research. TechTreeTypePanel calls Init for each row and then sets
 * Prerequisites, Column and Line. Init comes first, as the other members rely on techConfig and
 * _window. Later changes arrive through UpdatedTechInfo, which reads everything anew from the
 * window.
 */
using System.Globalization;
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Country;

/// <summary>A technology in its tree.</summary>
public sealed partial class Tech : Row
{
    private static readonly IReadOnlyList<PressStep> _press = [new(0.9f, 0.1f), new(1.1f, 0.3f), new(1, 0.1f)];

    private TechTreeWindow _window = null!;

    public TechConfig techConfig { get; private set; } = null!;

    public Sprite? Icon => techConfig.icon;

    public string Title => techConfig.techNameArray[Languages.OfPlayer];

    /// <summary>The place in the tree. A technology may stand between two lines.</summary>
    public int Column { get; internal set; }

    public float Line { get; internal set; }

    /// <summary>What must be researched first.</summary>
    public IReadOnlyList<Tech> Prerequisites { get; internal set; } = [];

    [ObservableProperty]
    public partial TechState State { get; private set; }

    /// <summary>The year in which the unit enters service, as long as it has not come; else empty.</summary>
    [ObservableProperty]
    public partial string YearText { get; private set; } = "";

    public ProgressSlot Progress { get; private set; } = null!;

    public AnimatedButton InfoButton { get; private set; } = null!;

    public AnimatedButton YearButton { get; private set; } = null!;

    public void Init(TechConfig config, TechTreeWindow window)
    {
        techConfig = config;
        _window = window;
        Progress = Owner.AddComponent<ProgressSlot>();
        InfoButton = new AnimatedButton(this, () => window.ShowTechInfo(this), steps: _press);
        YearButton = new AnimatedButton(this, window.ShowYearProducedPopUp);
        // Comes last because it already uses Progress and YearButton.
        UpdatedTechInfo();
    }

    public void UpdatedTechInfo()
    {
        YearText = _window.FindYearToWaitFor(techConfig)?.ToString(CultureInfo.InvariantCulture) ?? "";
        YearButton.IsVisible = YearText.Length > 0;
        State = TechStates.Of(techConfig, _window.TechTree);
        // The callback given to Follow sets the state itself, without waiting for the next update.
        // Without a running research the slot is unlinked, so that it does not go on following an
        // earlier one.
        if (_window.GetResearchingTech(techConfig) is { } research)
            Progress.Follow(research.OnResearchingProggress, research.currentOccupationStepImg, () => State = TechState.Researched);
        else
            Progress.UnLinkEvent();
    }
}
