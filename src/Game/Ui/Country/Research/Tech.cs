/*
 * Backs one entry of the research window: it holds a technology's config, derives its state from
 * the tech tree and carries the buttons that lead to its details. Init must run before anything
 * else is used, as it takes the tree and the time service from the panel. It ends in
 * UpdatedTechInfo, which the panel calls again on its rows when research changes. Button presses
 * go back to the panel, which selects the row or opens the unit or year information.
 */
using System.Globalization;
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Country.Research;
using Kestrava.Game.Map;
using Kestrava.Game.Ui.Framework;
using Kestrava.Game.Ui.Framework.Widgets;

namespace Kestrava.Game.Ui.Country.Research;

public enum TechState
{
    Locked,
    Available,
    Searching,
    Researched,
}

/// <summary>A technology in the research window.</summary>
public sealed partial class Tech : Row
{
    private static readonly IReadOnlyList<PressStep> _press = [new(0.9f, 0.1f), new(1.1f, 0.3f), new(1, 0.1f)];

    private TechTree _techTree = null!;
    private ITimeService _timeService = null!;

    public TechConfig techConfig { get; private set; } = null!;

    public Sprite? Icon => techConfig.icon;

    /// <summary>What the player can build afterwards, if the technology is about that.</summary>
    public ArmyStaticData? UnlockedUnit { get; private set; }

    [ObservableProperty]
    public partial TechState State { get; private set; }

    /// <summary>The year in which the unit enters service, as long as it has not come; else empty.</summary>
    [ObservableProperty]
    public partial string YearText { get; private set; } = "";

    public ProgressSlot Progress { get; private set; } = null!;

    public AnimatedButton InfoButton { get; private set; } = null!;

    public AnimatedButton ArmyInfoButton { get; private set; } = null!;

    public AnimatedButton YearButton { get; private set; } = null!;

    /// <summary>The unit belongs to a later year: only a secret project can bring it now.</summary>
    public bool IsUnlockUnitAndEarly => _timeService.Year < UnlockedUnit?.armyBaseUnit.unitPeriodYear;

    public void Init(TechConfig config, TechTreeTypePanel panel)
    {
        techConfig = config;
        _techTree = panel.TechTree;
        _timeService = panel.TimeService;
        // Null marks a technology that unlocks no unit; the year check below relies on that.
        UnlockedUnit = config.UnlocksUnit ? panel.StaticData.GetUnitConfigByType(config.unlockArmyUnit) : null;
        Progress = Owner.AddComponent<ProgressSlot>();
        InfoButton = new AnimatedButton(this, () => panel.Select(this), steps: _press);
        ArmyInfoButton = new AnimatedButton(this, () => panel.ShowUnitInfo(config.unlockArmyUnit)) { IsVisible = config.UnlocksUnit };
        YearButton = new AnimatedButton(this, panel.ShowYearProducedPopUp);
        // Comes last because it reads the tree, the time service and the unit, and may hand a
        // running research to the progress slot.
        UpdatedTechInfo();
    }

    public void UpdatedTechInfo()
    {
        // A unit of 1960 gives "1960" in 1955 and an empty text from 1960 on. Without a unit the
        // comparison is with null and so false, which keeps the null-forgiving access from being
        // reached.
        YearText = IsUnlockUnitAndEarly ? UnlockedUnit!.armyBaseUnit.unitPeriodYear.ToString(CultureInfo.InvariantCulture) : "";
        CheckTechState();
    }

    private void CheckTechState()
    {
        // The first match wins: finished, then running, and prerequisites count only for a
        // technology that is neither.
        if (_techTree.IsTechResearched(techConfig.techId))
            State = TechState.Researched;
        else if (_techTree.GetResearchingTech(techConfig) is { } research)
            StartSearching(research);
        else
            State = _techTree.ArePrerequisitesResearched(techConfig) ? TechState.Available : TechState.Locked;
    }

    private void StartSearching(ResearchingTech research)
    {
        State = TechState.Searching;
        // The callback sets the state directly, so the row can turn to researched without asking
        // the tree again.
        Progress.Follow(research.OnResearchingProggress, research.currentOccupationStepImg, () => State = TechState.Researched);
    }
}
