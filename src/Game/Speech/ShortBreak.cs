using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Speech;

/// <summary>A short rest from the game, with one of its hints to read over one of its scenes.</summary>
public sealed partial class ShortBreak : Component
{
    private const float Length = 12;

    /// <summary>A break that follows something the player has already got can be left only after this.</summary>
    private const float SecondsOwed = 4;

    private static readonly LocalizedText _leaveString = new("break.leave");
    private static readonly LocalizedText _continueString = new("pause.continue");

    public ShortBreak() => LeaveButton = new AnimatedButton(this, () => Owner.SetActive(false));

    [ObservableProperty]
    public partial string HintText { get; private set; } = "";

    [ObservableProperty]
    public partial Sprite? Picture { get; private set; }

    /// <summary>What the player gets who stays to the end, if he has not got it yet.</summary>
    [ObservableProperty]
    public partial ResourceSlotUI? Reward { get; private set; }

    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(ShareLeft), nameof(SecondsText))]
    public partial float SecondsLeft { get; private set; }

    public float ShareLeft => SecondsLeft / Length;

    /// <summary>It gives way to the question whether to leave the program, and goes on after it.</summary>
    [ObservableProperty]
    public partial bool IsAside { get; private set; }

    public string SecondsText => $"{MathF.Ceiling(SecondsLeft)}";

    public AnimatedButton LeaveButton { get; }

    [ObservableProperty]
    public partial string LeaveLabel { get; private set; } = "";

    /// <summary>The player has stayed to the end.</summary>
    public bool IsSeen => SecondsLeft <= 0;

    public void Show(ResourceSlotUI? reward)
    {
        var hint = Dice.Looks.Pick(AllServices.Container.Get<IStaticDataService>().AllLoadingHintsList);
        (HintText, Picture) = (hint.hintStringArray[Languages.OfPlayer], hint.image);
        Reward = reward;
        SecondsLeft = Length;
        OfferToLeave();
        Owner.SetActive(true);
    }

    protected override void OnFrame()
    {
        IsAside = UIPopupController.IsInterrupting;
        if (IsAside)
            return;
        SecondsLeft = MathF.Max(SecondsLeft - Clock.RealFrameTime, 0);
        OfferToLeave();
        if (IsSeen)
            Owner.SetActive(false);
    }

    /// <summary>The button stands there from the start. Before it can be pressed, it counts down what is owed.</summary>
    private void OfferToLeave()
    {
        var owed = Reward is null ? (int)MathF.Ceiling(SecondsLeft - (Length - SecondsOwed)) : 0;
        var label = (Reward is null ? _continueString : _leaveString)[Languages.OfPlayer];
        LeaveLabel = owed > 0 ? $"{label} ({owed})" : label;
        LeaveButton.Interactable = owed <= 0;
    }
}
