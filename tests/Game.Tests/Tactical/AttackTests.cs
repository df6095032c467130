/*
 * Plays small battles on grids drawn as text and checks how shots, planes and air defence work out
 * over time. Lower-case letters place units of the first side and capitals those of the second;
 * "+" and "*" place their planes, and UnitAt takes column and row. An attack is a click on the
 * unit and one on its target. Its effects come later, so a test runs the loop until the grid is at
 * peace before it looks at the damage.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Tactical;

namespace Kestrava.Game.Tests.Tactical;

public class AttackTests : BattleTest
{
    [Fact]
    public void A_shot_arrives_after_the_attacker_is_free_again()
    {
        Begin(["a.A"], new BattleSide([Soldiers(range: 2)]), new BattleSide([Soldiers()]));
        var (unit, target) = (UnitAt(0, 0), UnitAt(2, 0));
        Grid.Click(unit);
        Grid.Click(target);
        Assert.True(Grid.IsActing);
        Assert.Null(Grid.SelectedUnit);

        // The grid is free again while the shell is still in the air: the target keeps its 50
        // points until AwaitPeace has let the shot land.
        Assert.True(GameLoop.StepUntil(() => !Grid.IsActing, 5));
        Assert.Same(unit, Grid.SelectedUnit);
        Assert.Equal(UnitState.Finished, unit.UnitState);
        Assert.Equal(ProjectileType.TankProjectile, Assert.Single(Grid.Projectiles).projectileType);
        Assert.Equal(50, target.HitPoints);

        AwaitPeace();
        Assert.Empty(Grid.Projectiles);
        Assert.InRange(target.HitPoints, 37, 43);
    }

    [Fact]
    public void A_bomber_strikes_while_all_air_defence_answers()
    {
        Begin(
            ["+a......A", "b.......B"],
            new BattleSide([Soldiers(), Soldiers(ArmyUnitType.AA)]) { Planes = [Soldiers(ArmyUnitType.Bomber, range: 9), Soldiers(ArmyUnitType.Bomber)] },
            new BattleSide([Soldiers(), Soldiers(ArmyUnitType.AA)]));
        var plane = UnitAt(0, 0);
        Assert.Equal((24, 12), (plane.unitUI.unitCount, plane.unitUI.bombingCount));
        var shots = new List<ProjectileType>();
        Grid.ShotFired.Add(shot => shots.Add(shot.projectileType));
        Attack(plane, UnitAt(8, 0));

        // One bomb from the plane and one answer from the air defence; the soldiers beside it do
        // not fire.
        Assert.Equal([ProjectileType.FighterBomb, ProjectileType.MLRSProjectile], shots);
        Assert.True(UnitAt(8, 0).HitPoints < 50);
        Assert.True(plane.HitPoints < 100);
        // The count shown follows the hit points, rounded up: 90 of 100 would give 21.6 and so 22.
        // One of the 12 bombs is used.
        Assert.Equal(((int)Math.Ceiling(24 * plane.HitPoints / 100f), 11), (plane.unitUI.unitCount, plane.unitUI.bombingCount));
        // Answering fire costs the air defence its action points.
        Assert.Equal(0, UnitAt(8, 1).ActionPoints);
        Run(3);
        Assert.Equal((false, plane.Cell.Centre), (plane.IsFlying, plane.Position));
    }

    [Fact]
    public void A_plane_shot_down_on_its_way_home_is_no_longer_selected()
    {
        // With a strength of 1 the plane cannot survive the answer to its strike.
        Begin(
            ["+a......A"],
            new BattleSide([Soldiers()]) { Planes = [Soldiers(ArmyUnitType.Bomber, strength: 1, range: 9)] },
            new BattleSide([Soldiers(ArmyUnitType.AA)]));
        var plane = UnitAt(0, 0);
        Attack(plane, UnitAt(8, 0));
        Assert.True(plane.IsDead);
        Assert.Null(Grid.SelectedUnit);

        // The dead plane must not block the grid: another unit can be selected right away.
        Grid.Click(UnitAt(1, 0));
        Assert.Same(UnitAt(1, 0), Grid.SelectedUnit);
    }

    [Fact]
    public void A_plane_whose_target_fell_on_the_way_can_strike_again()
    {
        Begin(
            ["+a.A", "...B"],
            new BattleSide([Soldiers()]) { Planes = [Soldiers(ArmyUnitType.Fighter, range: 9)] },
            new BattleSide([Soldiers(), Soldiers()]));
        var plane = UnitAt(0, 0);
        Grid.Click(plane);
        Grid.Click(UnitAt(3, 0));
        Run(1);
        // Kills the target while the plane is under way, so its strike finds nobody.
        UnitAt(3, 0).DefendHandler(UnitAt(1, 0), 1000);
        AwaitPeace();
        // Two turns bring the first side back to move, and the plane must then be able to strike
        // the other enemy.
        PassTurn();
        PassTurn();
        Attack(plane, UnitAt(3, 1));

        Assert.True(UnitAt(3, 1).HitPoints < 50);
    }

    [Fact]
    public void A_plane_in_range_can_be_attacked_but_is_not_marked()
    {
        // Movement 0 pins the attacker down, so its range of 2 alone has to reach the plane two
        // cells away.
        Begin(
            ["a.*......A"],
            new BattleSide([Soldiers(range: 2, movement: 0)]),
            new BattleSide([Soldiers()]) { Planes = [Soldiers(ArmyUnitType.Fighter)] });
        var plane = UnitAt(2, 0);
        Grid.Click(UnitAt(0, 0));
        Assert.Equal(UnitState.Selected, UnitAt(0, 0).UnitState);
        Assert.False(plane.IsReachableEnemy);
        Attack(UnitAt(0, 0), plane);

        Assert.True(plane.HitPoints < 50);
    }
}
