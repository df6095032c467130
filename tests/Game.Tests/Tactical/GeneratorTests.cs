/*
 * Checks how armies turn into units on the board and what may be bought for a battle. One row
 * serves all tests: two land cells and one cell for a plane on either side. The tests with armies
 * begin a battle, while those on buying only create a grid and ask its generator, without players
 * or turns.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Tactical;

namespace Kestrava.Game.Tests.Tactical;

public class GeneratorTests : BattleTest
{
    private static readonly string[] _start = ["+ab..AB*"];

    [Fact]
    public void Reserves_join_the_smallest_unit_of_their_model_and_others_wait_for_the_next_battle()
    {
        // Two cells for six army units: the first two T55 take them, the third joins the first
        // cell on a tie, the fourth the smaller second, and the fifth the first again. The T72 can
        // join neither and stays out.
        ArmyBaseUnit[] army =
            [Soldiers(), Soldiers(), Soldiers(), Soldiers(), Soldiers(), Soldiers(model: ArmyUnit.T72)];
        Begin(_start, new BattleSide(army), new BattleSide([Soldiers()]));

        Assert.Equal([army[0], army[2], army[4]], UnitAt(1, 0).armyBaseUnits);
        Assert.Equal([army[1], army[3]], UnitAt(2, 0).armyBaseUnits);
        Assert.Equal(150, UnitAt(1, 0).TotalHitPoints);
        // The loss of 30 is shared by the three army units in that cell, 10 each; nobody else
        // loses anything, the T72 included.
        UnitAt(1, 0).DefendHandler(UnitAt(5, 0), 30);
        Assert.Equal([40, 50, 40, 50, 40, 50], army.Select(unit => unit.unitNumber));
    }

    [Fact]
    public void Warheads_stay_at_home()
    {
        Begin(_start, new BattleSide([Soldiers(ArmyUnitType.Missiles), Soldiers()]), new BattleSide([Soldiers()]));

        // The missile comes first in the list, and its cell stays empty: the tank does not move up
        // but stands on the second.
        Assert.Null(At(1, 0).CurrentUnit);
        Assert.NotNull(At(2, 0).CurrentUnit);
    }

    [Fact]
    public void What_has_no_place_is_not_bought()
    {
        var generator = CellGrid.Create(Rules, Draw(["........"], _start)).customUnitGenerator;
        var (tank, plane, missile) = (Model(Soldiers(landType: LandArmyUnitType.Armor)), Model(Soldiers(ArmyUnitType.Bomber)), Model(Soldiers(ArmyUnitType.Missiles)));

        Assert.False(generator.TBSpanwUnit(missile));
        Assert.Equal([true, false], new[] { generator.TBSpanwUnit(plane), generator.TBSpanwUnit(plane) });
        // Each purchase takes up a cell, so the third tank finds none.
        Assert.Equal([true, true, false], new[] { generator.TBSpanwUnit(tank), generator.TBSpanwUnit(tank), generator.TBSpanwUnit(tank) });
    }

    /// <summary>
    /// Infantry costs 5: 10 stars buy two, 7 buy one, and 1 star still gets one although it cannot
    /// pay. The other model costs 12, more than any of these sums.
    /// </summary>
    [Theory]
    [InlineData(10, 2)]
    [InlineData(7, 1)]
    [InlineData(1, 1)]
    public void The_enemy_buys_what_he_can_pay_and_at_least_one_unit(int stars, int units)
    {
        var grid = CellGrid.Create(Rules, Draw(["........"], _start));
        var (cheap, dear) = (Model(Soldiers(landType: LandArmyUnitType.Infantry), price: 5), Model(Soldiers(), price: 12));
        grid.customUnitGenerator.TBSpawnEnemy(stars, [dear, cheap]);

        Assert.Equal(units, grid.Units.Count);
        Assert.All(grid.Units, unit => Assert.Equal((1, LandArmyUnitType.Infantry, 50), (unit.PlayerNumber, unit.landArmyUnitType, unit.HitPoints)));
    }

    private static ArmyStaticData Model(ArmyBaseUnit unit, float price = 1)
    {
        unit.priceMoney = price;
        return new ArmyStaticData { armyBaseUnit = unit };
    }
}
