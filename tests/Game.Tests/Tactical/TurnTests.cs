using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Tactical;

namespace Kestrava.Game.Tests.Tactical;

public class TurnTests : BattleTest
{
    [Fact]
    public void The_player_selects_looks_and_walks()
    {
        Begin(["ab....A"], new BattleSide([Soldiers(range: 2, movement: 4), Soldiers()]), new BattleSide([Soldiers()]));
        var (unit, enemy) = (UnitAt(0, 0), UnitAt(6, 0));
        Assert.Equal((UnitState.Available, UnitState.Normal), (unit.UnitState, enemy.UnitState));
        Grid.Click(enemy);
        Assert.Null(Grid.SelectedUnit);

        unit = UnitAt(1, 0);
        Grid.Click(unit);
        Assert.Equal(CellMark.Reachable, At(3, 0).Mark);
        Assert.Equal(CellMark.None, At(5, 0).Mark);
        Grid.Point(At(4, 0), null);
        Assert.Equal([CellMark.Path, CellMark.Path, CellMark.Path], new[] { At(2, 0).Mark, At(3, 0).Mark, At(4, 0).Mark });
        Grid.Point(null, null);
        Assert.Equal(CellMark.Reachable, At(4, 0).Mark);

        Grid.Click(At(4, 0));
        Assert.Same(At(4, 0), unit.Cell);
        Assert.NotEqual(At(4, 0).Centre, unit.Position);
        Grid.Click(UnitAt(0, 0));
        Assert.Null(Grid.SelectedUnit);
        AwaitPeace();
        Assert.Equal(At(4, 0).Centre, unit.Position);
        Assert.Same(unit, Grid.SelectedUnit);
        Grid.Click(At(5, 0));
        Assert.Null(Grid.SelectedUnit);
        Assert.All(Grid.Cells, cell => Assert.Equal(CellMark.None, cell.Mark));
    }

    [Fact]
    public void The_pointer_shows_whom_a_unit_could_reach_from_there()
    {
        Begin(["a...A"], new BattleSide([Soldiers(range: 2)]), new BattleSide([Soldiers()]));
        Grid.Click(UnitAt(0, 0));
        Assert.False(UnitAt(4, 0).IsReachableEnemy);
        Grid.Point(At(2, 0), null);
        Assert.True(UnitAt(4, 0).IsReachableEnemy);
        Grid.Point(At(1, 0), null);
        Assert.False(UnitAt(4, 0).IsReachableEnemy);
    }

    [Fact]
    public void The_end_of_the_turn_waits_for_who_still_acts()
    {
        Begin(["a....A"], new BattleSide([Soldiers()]), new BattleSide([Soldiers()]));
        Grid.Click(UnitAt(0, 0));
        Grid.Click(At(3, 0));
        Grid.NextTurn();
        Grid.NextTurn();
        Assert.Equal(0, Grid.CurrentPlayerNumber);
        Assert.True(GameLoop.StepUntil(() => Grid.CurrentPlayerNumber == 1, 10));
        Run(0.5f);

        Assert.Null(Grid.SelectedUnit);
        Assert.Equal(2, Grid.TurnCount);
        Assert.Equal(3, UnitAt(3, 0).MovementPoints);
    }

    [Fact]
    public void Giving_up_costs_everybody_and_ends_the_battle_once()
    {
        Begin(
            ["+ab.A"],
            new BattleSide([Soldiers(), .. Enumerable.Range(0, 30).Select(_ => Soldiers(strength: 60))]) { Planes = [Soldiers(ArmyUnitType.Bomber)] },
            new BattleSide([Soldiers()]));
        var results = new List<GameResult>();
        Grid.GameEnded.Add(results.Add);
        Grid.PlayerDraw();
        Run(1);

        Assert.Equal(1, Assert.Single(results).Winner);
        Assert.All(Grid.Units, unit => Assert.Equal(1, unit.PlayerNumber));
        Grid.Click(UnitAt(4, 0));
        Grid.NextTurn();
        UnitAt(4, 0).DefendHandler(UnitAt(4, 0), 1000);
        Run(1);
        Assert.Single(results);
        Assert.IsType<CellGridStateGameOver>(Grid.CellGridState);
    }

    [Fact]
    public void A_shot_still_in_the_air_at_the_end_changes_nothing()
    {
        Begin(["a.A"], new BattleSide([Soldiers(range: 2)]), new BattleSide([Soldiers()]));
        Grid.Click(UnitAt(0, 0));
        Grid.Click(UnitAt(2, 0));
        GameLoop.StepUntil(() => Grid.Projectiles.Count > 0, 5);
        Grid.PlayerDraw();
        AwaitPeace();
        Run(1);

        Assert.Equal(1, Grid.Result!.Winner);
        Assert.Equal(50, UnitAt(2, 0).HitPoints);
    }

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(1, 0, 0)]
    [InlineData(0, 1, 1)]
    public void A_battle_without_two_armies_ends_at_its_start(int own, int enemies, int winner)
    {
        Begin(
            ["+a.A"],
            new BattleSide([.. Enumerable.Range(0, own).Select(_ => Soldiers())]) { Planes = [Soldiers(ArmyUnitType.Bomber)] },
            new BattleSide([.. Enumerable.Range(0, enemies).Select(_ => Soldiers())]));

        Assert.Equal(winner, Grid.Result!.Winner);
        Assert.Equal(0, Grid.TurnCount);
    }

    [Fact]
    public void By_speed_each_turn_belongs_to_one_unit()
    {
        var board = Draw(["....."], ["ab.AB"]);
        board.turnResolver = TurnResolverType.SpeedTurnResolver;
        Begin<HumanPlayer>(board, new BattleSide([Soldiers(movement: 2), Soldiers(movement: 5)]), new BattleSide([Soldiers(movement: 5), Soldiers(movement: 3)]));
        var order = new List<int>();
        for (var turn = 0; turn < 5; turn++)
        {
            order.Add(Assert.Single(Grid.GetCurrentPlayerUnits()).Cell.Column);
            if (turn == 1)
                UnitAt(4, 0).DefendHandler(UnitAt(0, 0), 1000);
            PassTurn();
        }

        Assert.Equal([1, 3, 0, 1, 3], order);
    }

    /// <summary>Each case ends with the player's third turn or before.</summary>
    [Theory]
    [InlineData(GameEndConditionType.ObjectiveDestroyCondition, 1)]
    [InlineData(GameEndConditionType.PositionCondition, 0)]
    [InlineData(GameEndConditionType.TurnLimitCondition, 1)]
    public void A_board_can_name_other_goals(GameEndConditionType condition, int winner)
    {
        var goal = new GameEndConditionConfig { condition = condition, AppliesToPlayerNo = 0, Objective = 1, column = 2, row = 0, TurnLimit = 2 };
        Begin<HumanPlayer>(Draw(["....."], ["ab..A"], goal), new BattleSide([Soldiers(), Soldiers()]), new BattleSide([Soldiers()]));
        Assert.Null(Grid.Result);
        if (condition == GameEndConditionType.ObjectiveDestroyCondition)
            UnitAt(1, 0).DefendHandler(UnitAt(4, 0), 1000);
        if (condition == GameEndConditionType.PositionCondition)
            Move(UnitAt(1, 0), At(2, 0));
        for (var turn = 0; turn < 4 && condition == GameEndConditionType.TurnLimitCondition; turn++)
            PassTurn();

        Assert.Equal(winner, Grid.Result?.Winner);
    }
}
