using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;

namespace Kestrava.Ui.Lessons;

/// <summary>Leads a beginner through the first game, one lesson after the other.</summary>
public sealed class Teacher : Component
{
    private const float SecondsOfFlight = 1;
    private const float FlightZoom = 0.03f;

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
        Panel.Init(services.Tutorial, services.GameData, () => _isRead = true, Leave);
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
            PointAt(Panel.IsAside ? null : FindTarget());
        }
    }

    /// <summary>Nothing that stands behind a box, which is to be answered first.</summary>
    private object? FindTarget()
    {
        var target = Panel.IsWaiting ? Panel.ContinueButton : _lesson?.Points();
        return UIPopupController.IsCovering && target is not AnimatedButton { IsAnswer: true } ? null : target;
    }

    /// <summary>A place of the map comes into the middle when it is meant first; after that the player may look around.</summary>
    private void PointAt(object? target)
    {
        if (!Equals(Pointer.Target, target) && _services.GameFactory.MapGameController is { } player)
        {
            if (target is ArmyBase army)
                player.map.FlyTo(army.Position, SecondsOfFlight, FlightZoom);
            else if (target is MapPoint place)
                player.map.FlyTo(place, SecondsOfFlight, FlightZoom);
        }
        Pointer.Target = target;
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
