using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;

namespace Kestrava.Ui.Lessons;

/// <summary>Leads a beginner through the first game, one lesson after the other.</summary>
public sealed class Teacher : Component
{
    private const float SecondsOfFlight = 1;
    private const float FlightZoom = 0.03f;

    private static readonly LocalizedText _closeFirst = new("tutorial.closeFirst");
    private static readonly LocalizedText _end = new("tutorial.end");
    private static readonly LocalizedText _endQuestion = new("tutorial.endQuestion");

    /// <summary>Windows that leave room for the map beside them.</summary>
    private static readonly WindowId[] _narrowWindows = [WindowId.Time, WindowId.ItemAction, WindowId.TurnBaseGUI];

    private GameServices _services = null!;
    private Lesson? _lesson;
    private bool _isRead;

    /// <summary>The adviser's box.</summary>
    public LessonPanel Panel { get; private set; } = null!;

    /// <summary>The hand that shows what is meant.</summary>
    public LessonPointer Pointer { get; private set; } = null!;

    /// <summary>The number of the present lesson.</summary>
    public float? Step => _lesson?.Step;

    public void Begin(GameServices services)
    {
        _services = services;
        Panel.Init(services.Tutorial, services.GameData, () => _isRead = true, AskToLeave);
        StartRoutine(Teach(new NorwayLessons(services).All));
    }

    protected override void OnCreated()
    {
        Panel = SceneObject.With<LessonPanel>(Owner);
        Pointer = SceneObject.With<LessonPointer>(Owner);
    }

    protected override void OnFrame()
    {
        // Whoever saves or leaves the game has ended the lessons, too.
        if (!_services.Tutorial.IsTutorial)
        {
            Finish();
        }
        else
        {
            Panel.IsAside = _services.UIFactory.windowsGameHolder?.GetWindow<SettingWindow>() is { active: true };
            if (!Panel.IsAside)
                _lesson?.Provide?.Invoke();
            if (Panel.IsAside || _lesson is null)
                PointAt(null);
            else
                Guide(_lesson);
        }
    }

    private void Guide(Lesson lesson)
    {
        var cue = Panel.IsWaiting ? new Cue(Panel.ContinueButton) : lesson.Points();
        // What stands behind a box has to wait for the answer, or for the way back.
        if (UIPopupController.IsCovering && cue?.Target is not AnimatedButton { IsAnswer: true })
            cue = UIPopupController.Find<AskChoiceImagePopUp>(PopUpSlot.AskChoice) is { IsActiveAndEnabled: true, BackButton: { IsVisible: true } back } ? new Cue(back, _closeFirst) : null;
        if (cue is null)
        {
            PointAt(null);
            return;
        }
        if (cue.Target is not null && FindCover(cue.Target) is { } close)
            cue = new Cue(close, _closeFirst);
        Panel.Prompt(cue.Text == default ? lesson.Text : cue.Text);
        PointAt(cue.Target, Panel.IsWaiting ? lesson.Shows() : null);
    }

    /// <summary>The way out of a window that lies over what is meant; nothing if it can be pressed.</summary>
    private AnimatedButton? FindCover(object target)
    {
        var button = target as AnimatedButton;
        if (button is { IsAnswer: true } || button?.IsIn(Owner) == true)
            return null;
        if (Scenes.Find<BuildingInfoWindow>() is { } details && button?.IsIn(details.Owner) != true)
            return details.CloseButton;
        var windows = _services.UIFactory.windowsGameHolder?.windows ?? [];
        // The clock stays in sight above them all.
        if (windows.Find(window => window.windowId == WindowId.Time) is { } clock && button?.IsIn(clock.Owner) == true)
            return null;
        var top = windows.FindLast(window => window.active && !_narrowWindows.Contains(window.windowId));
        return top is null || button?.IsIn(top.Owner) == true ? null : top.CloseButton;
    }

    /// <summary>A place of the map comes into the middle when it is meant first; after that the player may look around.</summary>
    private void PointAt(object? target, object? subject = null)
    {
        var meant = subject ?? target;
        if (!Equals(Pointer.Subject ?? Pointer.Target, meant) && _services.GameFactory.MapGameController is { } player)
        {
            if (meant is ArmyBase army)
                player.map.FlyTo(army.Position, SecondsOfFlight, FlightZoom);
            else if (meant is MapPoint place)
                player.map.FlyTo(place, SecondsOfFlight, FlightZoom);
        }
        (Pointer.Target, Pointer.Subject) = (target, subject);
    }

    private IEnumerator<Wait> Teach(IEnumerable<Lesson> lessons)
    {
        yield return Wait.Until(() => _services.GameFactory.MapGameController is { IsWorldComplete: true });
        foreach (var lesson in lessons)
        {
            _services.Tutorial.NextStep(lesson.Step);
            _isRead = false;
            lesson.Begin?.Invoke();
            Panel.Say(lesson.Text, lesson.Clip, isWaiting: lesson.IsDone is null);
            _lesson = lesson;
            yield return Wait.Until(lesson.IsDone ?? (() => _isRead));
        }
    }

    private void AskToLeave() => UIPopupController.AskFirst(
        PopUpMessage.Ask(_end[Languages.OfPlayer], _endQuestion[Languages.OfPlayer], Leave) with { IsHarmful = true, IsStillMeant = () => IsAlive });

    private void Leave()
    {
        UIPopupController.CloseAllPopUp();
        _services.Tutorial.FinishTutorialEarly();
        _services.GameFactory.MapGameController?.LeaveToMenu();
    }

    private void Finish()
    {
        _services.UIFactory.HudUI?.ShowAll();
        Owner.Destroy();
    }
}
