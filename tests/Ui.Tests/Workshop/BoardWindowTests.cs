/*
 * Checks the board on which battles are tried out: the computer that plays step by step, the
 * restart, the carrying of units by hand, their random placing and the example units. The first
 * three tests work through BoardWindow, which makes its own grid and replaces it at a restart. The
 * others draw a grid of a single row, where it is easy to see who stands beside whom, and put
 * units on it through RandomUnitGenerator or the local Put.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Tactical;
using Kestrava.Game.Tests.Tactical;
using Kestrava.Workshop.Board;

namespace Kestrava.Ui.Tests.Workshop;

public class BoardWindowTests : BattleTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_computer_shows_what_it_thinks_and_waits_for_each_step(bool hasSquares)
    {
        var window = SceneObject.With<BoardWindow>();
        window.HasSquares = hasSquares;
        var computer = window.Computer;
        window.EndTurn();
        Await(PlanStep.NextUnit);
        var (unit, start) = (computer.Unit!, computer.Unit!.Cell);
        // Answers a step that is not awaited. The computer must ignore it: it still waits for
        // NextUnit and has weighed no cell.
        computer.GoOn(PlanStep.NextAction);
        Run(1);
        Assert.Equal((PlanStep.NextUnit, 0), (computer.Awaited, computer.CellScores.Candidates.Count));

        computer.GoOn(PlanStep.NextUnit);
        Await(PlanStep.NextAction);
        Run(1);
        // The unit may also stay where it is, so its own cell counts although it is taken. Nothing
        // has moved yet; the scores are shown before the act.
        Assert.Equal(window.Grid.Cells.Count(cell => !cell.IsTaken || cell == start), computer.CellScores.Candidates.Count);
        Assert.Equal(start, unit.Cell);
        // Read before the computer goes on, while the plan is still the one just shown. A plan
        // that is no move leaves the unit at its start.
        var goal = (computer.Plan as MoveAbility)?.Destination ?? start;

        computer.GoOn(PlanStep.NextAction);
        Await(PlanStep.NextAction);
        Assert.Equal((goal, 0), (unit.Cell, computer.CellScores.Candidates.Count));

        // Without the debug mode no step is waited for, so the computer must end its turn alone,
        // or the game with it.
        window.DebugMode = false;
        Assert.True(GameLoop.StepUntil(() => window.Grid.CurrentPlayer is HumanPlayer || window.Grid.GameFinished, 200));

        // StepUntil gives up after 20 and returns false, so a computer that hangs fails the test
        // instead of stopping it.
        void Await(PlanStep step) => Assert.True(GameLoop.StepUntil(() => computer.Awaited == step, 20));
    }

    [Fact]
    public void Killing_all_enemies_wins_and_a_restart_begins_anew()
    {
        var window = SceneObject.With<BoardWindow>();
        var units = window.Grid.Units.Count;
        Press(window.KillAllEnemyButton);
        Assert.Equal(0, window.Grid.Result?.Winner);

        // The restart puts a new grid in the window, so the old one is kept here to see that it is
        // gone, and window.Grid is read anew afterwards.
        var old = window.Grid;
        Press(window.RestartLevelButton);
        Assert.False(old.IsAlive);
        Assert.Equal((units, false), (window.Grid.Units.Count, window.Grid.GameFinished));
    }

    [Fact]
    public void A_unit_that_was_carried_stands_in_the_nearest_cell_unless_that_is_taken()
    {
        var window = SceneObject.With<BoardWindow>();
        var (unit, other) = (window.Grid.GetUnit(0, 0)!, window.Grid.GetUnit(1, 0)!);
        var (start, free) = (unit.Cell, window.Grid.Cells.First(cell => !cell.IsTaken));

        Assert.True(window.TryCarry(unit, other.Position));
        // The cell of the other unit is taken, so the carried one falls back to the cell it came
        // from, position included.
        window.SnapToGrid(unit, other.Cell);
        Assert.Equal((start, start.Centre), (unit.Cell, unit.Position));
        window.SnapToGrid(unit, free);
        // Unit and cell point at each other, so both ends are checked, and the cell that was left
        // must be empty.
        Assert.Equal((free, free.Centre, unit, null), (unit.Cell, unit.Position, free.CurrentUnit, start.CurrentUnit));
    }

    /// <summary>
    /// There are five cells for two sides. Two units each make 4, which all fit; nine each would be
    /// 18, so placing stops at 5, shared as 2 and 3.
    /// </summary>
    [Theory]
    [InlineData(2, 4)]
    [InlineData(9, 5)]
    public void More_units_than_cells_leave_room_for_both_sides(int unitsPerPlayer, int placed)
    {
        var grid = CellGrid.Create(Rules, Draw(["....."], []));
        new RandomUnitGenerator(grid).SpawnUnits(Enumerable.Repeat(UnitPrefab.Of<SampleUnit>(Soldiers()), unitsPerPlayer));

        Assert.Equal(placed, grid.Units.Count);
        Assert.Equal(placed, grid.Units.Select(unit => unit.Cell).Distinct().Count());
        Assert.InRange(grid.Units.Count(unit => unit.PlayerNumber == 1), 2, 3);
    }

    [Fact]
    public void Each_example_unit_fears_one_other()
    {
        var grid = CellGrid.Create(Rules, Draw(["......"], []));
        var armoured = Soldiers();
        armoured.defenceMax = 0.8f;
        // One player gets all four units. They come back in the order of the prefabs, on which the
        // indexes and the columns below rely.
        var units = new RandomUnitGenerator(grid) { NumberOfPlayers = 1 }
            .SpawnUnits([UnitPrefab.Of<Archer>(armoured), UnitPrefab.Of<Paladin>(armoured), UnitPrefab.Of<Spearman>(armoured), UnitPrefab.Of<Hero>(armoured)]);

        // Each row is one defender against Archer, Paladin, Spearman and Hero, with a blow of 10.
        // The 19 marks the one it fears: the archer fears the paladin, he the spearman, and he the
        // archer. The hero fears nobody and gets about 2 from each.
        Assert.Equal([9, 19, 9, 9], units.Select(aggressor => units[0].Defend(aggressor, 10)));
        Assert.Equal([9, 9, 19, 9], units.Select(aggressor => units[1].Defend(aggressor, 10)));
        Assert.Equal([19, 9, 9, 9], units.Select(aggressor => units[2].Defend(aggressor, 10)));
        Assert.All(units, aggressor => Assert.Equal(2, units[3].Defend(aggressor, 10), 1f));
    }

    [Fact]
    public void A_hero_inspires_those_beside_him_and_heals_himself_once()
    {
        var grid = CellGrid.Create(Rules, Draw(["....."], []));
        grid.AddPlayer<HumanPlayer>();
        grid.AddPlayer<HumanPlayer>();
        var (hero, near, far, enemy) = (Put<Hero>(1, 0), Put<SampleUnit>(2, 0), Put<SampleUnit>(3, 0), Put<SampleUnit>(4, 1));
        grid.StartGame();
        // The neighbour in column 2 has 15 instead of 10. The unit two cells away, the enemy and
        // the hero himself get nothing.
        Assert.Equal([10, 15, 10, 10], new[] { hero, near, far, enemy }.Select(unit => unit.AttackFactor));

        hero.DefendHandler(enemy, 30);
        grid.Click(hero);
        var healing = hero.Abilities.OfType<ApplyBuffAbility>().Single();
        Assert.True(healing.IsOffered);
        healing.Activate();
        // The second call must change nothing: 40 hit points are the result of one healing. The
        // same buff laid on directly still brings 50, so it is the ability that is used up and not
        // the buff.
        healing.Activate();
        Assert.Equal((40, false), (hero.HitPoints, healing.IsOffered));
        hero.AddBuff(healing.Buff);
        Assert.Equal(50, hero.HitPoints);

        // Gives the unit its cell and its player before the grid takes it up. All units are put
        // before StartGame.
        Unit Put<T>(int column, int player) where T : Unit, new()
        {
            var unit = SceneObject.With<T>(grid.Owner);
            unit.Initialize(grid, grid.GetCell(column, 0)!, player, [Soldiers()]);
            grid.AddUnit(unit);
            return unit;
        }
    }
}
