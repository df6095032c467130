using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Tactical;
using Kestrava.Ui.Hud;
using Kestrava.Ui.Lessons;

namespace Kestrava.Trials;

/// <summary>Plays the lessons without a window: does what the hand points at, and now and then something else.</summary>
/// <param name="wandersAt">How likely he does something else before he looks at the hand again, and something longer before a lesson: from 0 to 1.</param>
public sealed class Beginner(float wandersAt = 0)
{
    private const float SecondsToThink = 0.3f;
    private const float MostSecondsPerLesson = 200;

    private static Teacher? Teacher => Scenes.Find<Teacher>();

    private static WorldMap? Map => Scenes.Find<WorldMap>();

    private static CellGrid? Board => Scenes.Find<CellGrid>();

    /// <summary>Starts the program on a fresh engine and in it the lessons.</summary>
    public static void Begin(int seed)
    {
        Playthrough.OpenMenu(seed);
        AllServices.Container.Get<IGameFactory>().MenuSceneController!.StartTutorial();
    }

    /// <summary>Learns as far as a lesson or to the end, and tells of each one how many seconds it took.</summary>
    /// <exception cref="InvalidOperationException">He could not get on.</exception>
    public IReadOnlyList<(float Step, float Seconds)> Learn(float upTo = float.PositiveInfinity)
    {
        Playthrough.Await(() => Teacher?.Step is not null);
        var lessons = new List<(float, float)>();
        while (Teacher?.Step is { } step && step < upTo)
        {
            if (Board is null && Dice.Rules.Value < wandersAt && AllServices.Container.Get<IGameFactory>().MapGameController is { isGamePlaying: true } player)
                Detour.Take(player);
            var seconds = 0f;
            for (; Teacher?.Step == step; seconds += SecondsToThink)
            {
                if (seconds > MostSecondsPerLesson)
                    throw new InvalidOperationException($"Lesson {step} has no end; the hand points at {Teacher.Pointer.Target ?? "nothing"}.");
                Act(Teacher.Pointer.Target);
                GameLoop.StepUntil(() => false, SecondsToThink);
            }
            lessons.Add((step, seconds));
        }
        return lessons;
    }

    private void Act(object? target)
    {
        if (target is AnimatedButton button)
        {
            button.Press();
            return;
        }
        PopUpAnswers.Give();
        if (Dice.Rules.Value < wandersAt)
            Wander();
        else
            Follow(target);
    }

    private static void Follow(object? target)
    {
        switch (target)
        {
            case ArmyBase army:
                Map?.Click(army.Position, 0, army);
                break;
            case MapPoint place:
                Map?.Click(place, 0);
                break;
            case Unit unit:
                Board?.Click(unit);
                break;
            case IEnumerable<Unit> units when units.FirstOrDefault() is { } first:
                Board?.Click(first);
                break;
            case null when Board is { SelectedUnit: { } unit } board:
                Approach(board, unit);
                break;
        }
    }

    /// <summary>Nobody is in range yet.</summary>
    private static void Approach(CellGrid board, Unit unit)
    {
        var enemies = board.Units.Where(enemy => enemy.PlayerNumber != unit.PlayerNumber && !enemy.IsDead).ToList();
        if (unit.GetAvailableDestinations().MinBy(cell => enemies.Min(enemy => cell.GetDistance(enemy.Cell))) is { } cell)
            board.Click(cell);
        else
            board.NextTurn();
    }

    /// <summary>He looks around like somebody who does not listen: at other windows, at other places, or at the end of his turn.</summary>
    private static void Wander()
    {
        if (Board is { } board)
            board.NextTurn();
        else if (Dice.Rules.Chance(0.5f) && Scenes.Find<HudUI>() is { } hud)
            Dice.Rules.Pick([hud.CountryButton, .. hud.WindowButtons.Select(window => window.Button!).Where(button => button.IsVisible)]).Press();
        else if (Map is { } map)
            map.Click(Dice.Rules.Pick(map.Game!.Player.provinces).Centre, 0);
    }
}
