using Kestrava.Engine;

namespace Kestrava.Game.Speech;

/// <summary>
/// The line of boxes that cover the map and wait for an answer: one stands open, none replaces another, and the game's
/// time holds until the last is answered.
/// </summary>
public sealed partial class UIPopupController
{
    private static readonly HashSet<PopUpSlot> _askingSlots =
    [
        PopUpSlot.Small,
        PopUpSlot.Image,
        PopUpSlot.CenterImage,
        PopUpSlot.TextButton,
        PopUpSlot.Battle,
        PopUpSlot.BattleFinish,
        PopUpSlot.Bankrupt,
        PopUpSlot.AskChoice,
        PopUpSlot.Task,
        PopUpSlot.MissionWon,
        PopUpSlot.Medium,
        PopUpSlot.Big,
    ];

    // Nobody reads faster.
    private const double SecondsToNotice = 0.3;

    // The second press of a double click comes within that time.
    private const double SecondsOfDoubleClick = 0.5;

    // Whoever has just answered sees the next question come.
    private const double SecondsToRing = 2;

    private readonly List<Question> _waiting = [];

    private Question? _asked;
    private Question? _interruption;
    private double _askedAt;
    private double _openUntil = double.NegativeInfinity;
    private bool _isHeld;

    // How many questions at the head of the line the present answer has asked.
    private int _followUps;

    /// <summary>The player has something to answer before the game goes on.</summary>
    public static bool IsAsking => Instance is { } line && (line.IsOpen || line._waiting.Count > 0);

    /// <summary>A box stands before everything else. What waits behind it, or while the player is busy elsewhere, is not there yet.</summary>
    public static bool IsCovering => Instance is { IsOpen: true };

    /// <summary>The box has come this moment, so a press is meant for what it covers.</summary>
    public static bool HasJustAsked => Instance is { IsOpen: true } line && Clock.RealTime < line._askedAt + SecondsToNotice;

    /// <summary>The box has gone this moment, so the second press of a double click is still meant for it.</summary>
    public static bool HasJustClosed => Instance is { IsOpen: false } line && Clock.RealTime < line._openUntil + SecondsOfDoubleClick;

    /// <summary>Lets all questions wait as long as the player is busy elsewhere, also new ones. Only <see cref="AskFirst"/> reaches him there.</summary>
    public static void HoldQuestions(bool isHeld) => Instance?._isHeld = isHeld;

    private bool IsOpen => _asked is { PopUp.IsActiveAndEnabled: true };

    /// <summary>
    /// Asks before all others, even if one stands open, which is then asked again, and wherever the player is busy.
    /// </summary>
    public static void AskFirst(PopUpMessage message)
    {
        if (Instance is not { } line)
            return;
        if (line is { IsOpen: true, _asked: { } interrupted })
        {
            interrupted.PopUp.Hide();
            line._waiting.Insert(0, interrupted);
        }
        var wasHeld = line._isHeld;
        line._isHeld = false;
        ShowSmallPopUp(message);
        line._isHeld = wasHeld;
        line._interruption = line._asked;
    }

    /// <summary>What was asked before all others stands open.</summary>
    public static bool IsInterrupting => Instance is { IsOpen: true } line && line._asked == line._interruption;

    protected override void OnFrame()
    {
        // What was answered must not keep the game that it was about.
        if (IsOpen)
            _openUntil = Clock.RealTime;
        else
            _asked = _interruption = null;
        while (!_isHeld && !IsOpen && _waiting.Count > 0)
        {
            var next = _waiting[0];
            _waiting.RemoveAt(0);
            if (next.IsStillMeant?.Invoke() != false)
                ShowNow(next);
        }
    }

    /// <summary>Whether the player may be looking elsewhere when a question comes.</summary>
    private bool IsQuestionSurprising => Clock.RealTime > _openUntil + SecondsToRing;

    private void Ask(Question question)
    {
        if (!IsOpen && !_isHeld)
            ShowNow(question);
        // What an answer asks in turn belongs to it, and comes before all others.
        else if (_asked is { PopUp.IsAnswering: true })
            _waiting.Insert(_followUps++, question);
        else
            _waiting.Add(question);
    }

    private void ShowNow(Question question)
    {
        _asked = question;
        _askedAt = Clock.RealTime;
        _followUps = 0;
        question.Show();
    }

    private sealed record Question(PopUp PopUp, Action Show, Func<bool>? IsStillMeant);
}
