/*
 * Checks that a unit pack bought for gold is delivered whole or not at all. Each test starts a
 * game, sets the gold, buys through player.UnitPacks and compares the player's armies on the map
 * before and after. Countries with different land and coasts and two periods are tried, as place
 * and unit type depend on them.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Store;

namespace Kestrava.Game.Tests.Store;

public sealed class UnitPackTests : GameTest
{
    private const int France = 72;
    private const int Mongolia = 133;

    private static readonly UnitPack[] _packs =
    [
        UnitPack.SelfPropelledGuns, UnitPack.MediumTanks, UnitPack.HeavyTanks, UnitPack.MissileLauncher,
        UnitPack.Fighters, UnitPack.Bombers, UnitPack.Frigates,
    ];

    [Theory]
    [InlineData(France, PeriodType.Period1960)]
    [InlineData(France, PeriodType.Period2025)]
    [InlineData(Spain, PeriodType.Period1960)]
    [InlineData(Spain, PeriodType.Period2025)]
    [InlineData(Mongolia, PeriodType.Period1960)]
    [InlineData(Mongolia, PeriodType.Period2025)]
    public void Each_pack_comes_whole_to_the_homeland_or_costs_nothing(int country, PeriodType period)
    {
        var player = StartGame(country, period);
        var homeland = player.map.Countries[country].Homeland.Select(province => province.Index).ToList();
        foreach (var pack in _packs)
        {
            // Exactly the price, so a purchase leaves 0 and a refusal leaves the full price.
            SetGold(pack.Price);
            var before = ArmiesOf(player);
            var isBought = player.UnitPacks.Buy(pack, pack.Price).IsGiven;

            var raised = ArmiesOf(player).Except(before).ToList();
            // Mongolia has no coast, so frigates are the one pack refused there.
            Assert.Equal(pack != UnitPack.Frigates || country != Mongolia, isBought);
            Assert.Equal(isBought ? (pack.Count, 0) : (0, pack.Price), (raised.Count, Get<IGameData>().Gold));
            Assert.All(raised, army => Assert.Contains(army.provinceWereCreated, homeland));
            // The unit raised follows from the army's doctrine, and it begins under construction,
            // not ready for use.
            Assert.All(raised, army => Assert.Equal((pack.Of(player.army.doctrine), ArmyState.Construction), (army.armyBaseUnits[0].armyUnit, army.armyState)));
        }
    }

    [Fact]
    public void Planes_open_a_place_for_their_airport_and_are_refused_where_there_is_none()
    {
        var player = StartGame(Mongolia);
        SetGold(100);
        var slots = player.provinces.SelectMany(province => province.provinceBuildingSlots).ToList();
        // Buildings go first and the slots are locked after, which leaves neither an airport nor
        // room for one. The refusal must not touch the 100 gold.
        slots.ForEach(slot => slot.DelBuilding());
        slots.ForEach(slot => slot.SetLockedState());
        var before = ArmiesOf(player).Count;
        Assert.False(player.UnitPacks.Buy(UnitPack.Fighters, 30).IsGiven);
        Assert.Equal((before, 100), (ArmiesOf(player).Count, Get<IGameData>().Gold));

        // One slot that is merely for sale is enough: the pack takes it for an airport, and the
        // price stays at 30, leaving 70.
        slots[^1].SetBuildSlotSellState();
        Assert.True(player.UnitPacks.Buy(UnitPack.Fighters, 30).IsGiven);
        Assert.Equal((before + 5, 70), (ArmiesOf(player).Count, Get<IGameData>().Gold));
        Assert.True(slots[^1].Province.IsHasTypeBuilding(BuildingType.Airport));
    }

    /// <summary>
    /// Counts from the map's moving objects, so that planes and ships are found as well as land
    /// armies.
    /// </summary>
    private static List<ArmyBase> ArmiesOf(MapGameController player) => [.. player.map.MovingObjects.OfType<ArmyBase>().Where(army => army.Country == player)];
}
