using System.Diagnostics;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Tactical;

namespace Kestrava.Trials;

/// <summary>How a battle between two computers went.</summary>
/// <param name="Winner">The number of the side; nothing if the battle found no end.</param>
/// <param name="Losses">The share of its strength that each side has lost.</param>
public sealed record BattleReport(int? Winner, int Rounds, float[] Losses, int Steps, TimeSpan Time, TimeSpan LongestStep);

/// <summary>Lets two computers fight on a board without a window, by the rules of the game.</summary>
public static class TrialBattle
{
    private const int MostRounds = 200;

    /// <summary>At this speed every wait is over after a step or two.</summary>
    private const float Speed = 30;

    private const int YearsInService = 30;

    /// <summary>Nobody waits for what is only to be seen.</summary>
    public static void Hurry(BattleConfig rules) => (rules.playerSpeed, rules.computerSpeed) = (Speed, Speed);

    /// <summary>An army of such land units as countries have in that year.</summary>
    public static List<ArmyStaticData> DrawArmy(IEnumerable<ArmyStaticData> models, int year, int units)
    {
        var present = models.Where(model => IsPresent(model, year)).ToList();
        return [.. Enumerable.Range(0, units).Select(_ => Dice.Rules.Pick(present))];
    }

    /// <summary>Fights a battle to its end. The first side begins.</summary>
    /// <param name="place">Decides on which of the fitting boards.</param>
    public static BattleReport Fight(BattleConfig rules, Contender first, Contender second, int place = 0)
    {
        var grid = CellGrid.Create(rules, rules.GetBoard(Math.Max(first.Army.Count, second.Army.Count), place));
        first.Join(grid);
        second.Join(grid);
        BattleSide[] sides = [BattleSide.OfModels(first.Army), BattleSide.OfModels(second.Army)];
        grid.customUnitGenerator.SpawnUnits(sides[0], sides[1]);

        var (steps, longest, start) = (0, TimeSpan.Zero, Stopwatch.GetTimestamp());
        grid.StartGame();
        while (!grid.GameFinished && grid.TurnCount <= MostRounds * sides.Length)
        {
            var begin = Stopwatch.GetTimestamp();
            GameLoop.Step();
            var time = Stopwatch.GetElapsedTime(begin);
            longest = time > longest ? time : longest;
            steps++;
        }
        var rounds = (grid.TurnCount + sides.Length - 1) / sides.Length;
        var losses = Array.ConvertAll(sides, GetLosses);
        grid.Owner.Destroy();
        return new BattleReport(grid.Result?.Winner, rounds, losses, steps, Stopwatch.GetElapsedTime(start), longest);
    }

    private static bool IsPresent(ArmyStaticData model, int year) =>
        model.armyBaseUnit is { ArmyTypeId: ArmyTypeId.Land, FightsOnBoard: true, isRebel: false } unit
        && unit.unitPeriodYear <= year && unit.unitPeriodYear > year - YearsInService;

    private static float GetLosses(BattleSide side) =>
        1 - side.LandUnits.Sum(unit => Math.Max(0, unit.unitNumber)) / side.LandUnits.Sum(unit => unit.unitNumberMax);
}

/// <summary>An army and who leads it.</summary>
public sealed record Contender(IReadOnlyList<ArmyStaticData> Army, bool IsNaive = false)
{
    internal void Join(CellGrid grid)
    {
        if (IsNaive)
            grid.AddPlayer<NaiveAiPlayer>();
        else
            grid.AddPlayer<AIPlayer>();
    }
}
