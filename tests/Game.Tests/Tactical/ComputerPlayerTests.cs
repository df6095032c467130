/*
 * Tests how a computer player moves and fires, and how the evaluators score cells. In the battles
 * AIPlayer leads the enemy: a test listens to the grid's events, ends the human's turn with
 * PassTurn and waits with PassTurnOfComputer until player 0 is on turn again. The evaluator tests
 * need no computer turn and ask directly for the scores of chosen cells.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Tactical;

namespace Kestrava.Game.Tests.Tactical;

public class ComputerPlayerTests : BattleTest
{
    [Fact]
    public void Units_come_as_near_as_they_can_and_fire_at_whom_they_reach()
    {
        Begin<AIPlayer>(
            Draw(["............", "............"], ["a.....A...B.", "............"]),
            new BattleSide([Soldiers(strength: 500)]),
            new BattleSide([Soldiers(range: 2, movement: 4), Soldiers(movement: 3)]));
        var shots = 0;
        Grid.ShotFired.Add(_ => shots++);
        // Fetched now, because the units leave these cells during the computer's turn.
        var units = (UnitAt(6, 0), UnitAt(10, 0));
        PassTurn();
        PassTurnOfComputer();

        // The first goes 4 cells from column 6 to 2 and reaches column 0 with its range of 2. The
        // second gets from 10 to 7 with its 3 points and is still too far away, hence one shot.
        Assert.Equal((2, 7), (units.Item1.Cell.Column, units.Item2.Cell.Column));
        Assert.Equal(1, shots);
    }

    [Fact]
    public void Nobody_waits_for_a_place_to_which_no_way_leads()
    {
        // From behind the enemy he could be hit as well.
        Begin<AIPlayer>(Draw(["................"], [".a.............A"]), new BattleSide([Soldiers()]), new BattleSide([Soldiers()]));
        var unit = UnitAt(15, 0);
        PassTurn();
        PassTurnOfComputer();
        // Three points lead from column 15 to 12. Column 0 borders on the player's unit too, but
        // on a board of one row that unit bars the way to it.
        Assert.Equal(12, unit.Cell.Column);
    }

    [Fact]
    public void Nobody_fires_at_the_dead()
    {
        // Strong enough to outlast the battle, so that the second shooter has somebody left to
        // fire at.
        var armoured = Soldiers(strength: 500);
        armoured.defenceMax = 0.8f;
        Begin<AIPlayer>(
            Draw(["......", "......"], ["a....A", ".b...B"]),
            new BattleSide([Soldiers(strength: 1), armoured]),
            new BattleSide([Soldiers(range: 5, movement: 0), Soldiers(range: 5, movement: 0)]));
        var hits = new List<Unit>();
        Grid.UnitAttacked.Add(attack => hits.Add(attack.Defender));
        var (weak, strong) = (UnitAt(0, 0), UnitAt(1, 1));
        PassTurn();
        PassTurnOfComputer();

        // The first shot kills the weak unit. The second shooter has to choose anew and must not
        // waste its shot on the fallen.
        Assert.Equal([weak, strong], hits);
    }

    [Fact]
    public void Planes_bomb_and_only_air_defence_fires_at_them()
    {
        Begin<AIPlayer>(
            Draw(["............", "............"], ["ab.......A.*", "............"]),
            new BattleSide([Soldiers(strength: 500), Soldiers(ArmyUnitType.AA, strength: 500)]),
            new BattleSide([Soldiers(strength: 500, movement: 0)]) { Planes = [Soldiers(ArmyUnitType.Bomber, strength: 500, range: 2, movement: 12)] });
        var attacks = new List<(ArmyTypeId, ArmyUnitType)>();
        Grid.UnitAttacked.Add(attack => attacks.Add((attack.Defender.armyType, attack.Attacker.armyUnitType)));
        // The test gives the human's units no orders, so the air defence fires by itself. Three
        // rounds bring three bombings and three answers, and the total of 6 shows that the tank
        // did not fire at the plane. With 500 soldiers each, all last that long.
        for (var round = 0; round < 3; round++)
        {
            PassTurn();
            PassTurnOfComputer();
        }

        Assert.Equal(3, attacks.Count(attack => attack == (ArmyTypeId.Land, ArmyUnitType.Bomber)));
        Assert.Equal(3, attacks.Count(attack => attack == (ArmyTypeId.Plane, ArmyUnitType.AA)));
        Assert.Equal(6, attacks.Count);
    }

    [Fact]
    public void Distance_counts_in_turns()
    {
        Begin(["a.............A"], new BattleSide([Soldiers(movement: 4)]), new BattleSide([Soldiers()]));
        var (distance, unit) = (new DistanceCellEvaluator(), UnitAt(0, 0));

        // With 4 points, columns 0 to 4 take one turn at most and cost nothing. Each further turn
        // takes off a third: column 5 needs two turns, 12 needs three, 13 needs four, and there it
        // stops at -1.
        Assert.Equal([0, 0, -1 / 3f, -2 / 3f, -1, -1], new[] { 0, 4, 5, 12, 13, 14 }.Select(column => distance.Evaluate(At(column, 0), unit)));
    }

    [Fact]
    public void Cells_are_good_for_what_can_be_done_and_bad_for_what_can_be_suffered_there()
    {
        Begin(["abc....A..", ".........."], new BattleSide([Soldiers(range: 2), Soldiers(), Soldiers()]), new BattleSide([Soldiers(attack: 1000, range: 1, movement: 3)]));
        var unit = UnitAt(1, 0);

        // The enemy stands in column 7, and with a range of 1 only column 6 brings him within
        // reach.
        Assert.Equal([0, 1], Evaluate(new DamageCellEvaluator(), unit, At(5, 0), At(6, 0)));
        // Three steps and a range of 1 let the enemy hit 4 cells away, as far as column 3 but not
        // column 2.
        Assert.Equal([0, -1], Evaluate(new DamageRecievedCellEvaluator(), unit, At(2, 1), At(3, 1)));
        Assert.Equal([2 / 5f, 0], Evaluate(new AlliesNerbyEvaluator(), unit, At(1, 0), At(5, 0)));
        // Full score next to the enemy, a tenth of it one cell further, and nearly nothing far
        // off. The next line does the same round a fixed place, with a score of 3.
        Assert.Equal([1, 0.1f, 0], Evaluate(Named(new() { evaluator = CellEvaluatorType.UnitProximityCellEvaluator, PlayerNo = 1 }), unit, At(6, 0), At(5, 0), At(2, 0)), Near);
        Assert.Equal([3, 0.3f, 0], Evaluate(Named(new() { column = 6, score = 3, evaluator = CellEvaluatorType.PositionProximityCellEvaluator }), unit, At(6, 0), At(5, 0), At(1, 0)), Near);
        Assert.InRange(new RandomCellEvaluator().Evaluate(At(5, 0), unit), -1, 1);

        static bool Near(float one, float other) => Math.Abs(one - other) < 0.001f;
    }

    /// <summary>An evaluator as the data name it.</summary>
    private CellEvaluator Named(CellEvaluatorConfig config)
    {
        config.Weight = 1;
        // Goes through Create, so the choice by evaluator type is tested as well. Single fails
        // unless exactly one evaluator comes out.
        return CellEvaluator.Create([config], Grid).Single();
    }

    private static IEnumerable<float> Evaluate(CellEvaluator evaluator, Unit unit, params Cell[] cells)
    {
        // Has to run for the same unit before its cells are scored.
        evaluator.Precalculate(unit);
        return [.. cells.Select(cell => evaluator.Evaluate(cell, unit))];
    }

    /// <summary>
    /// Only of use after PassTurn; before it player 0 is still on turn and the condition already
    /// holds.
    /// </summary>
    private void PassTurnOfComputer() => Assert.True(GameLoop.StepUntil(() => Grid.CurrentPlayerNumber == 0, 60));
}
