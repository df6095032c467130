/*
 * Checks the rules by which the player and computer countries order, pay for, improve and count
 * buildings. The constructor starts a game and gives both sides fresh slots, 100 money and neutral
 * price factors; _own belongs to the player and _foreign to the computer country. Order goes
 * through the player's checks and price, whereas PutUp places a finished building directly to
 * prepare a situation. Player refusals are read from the toast by AssertRefused.
 */
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tests.Country;

public sealed class BuildingsServiceTests : GameTest
{
    private readonly IBuildingsService _buildings;
    private readonly MapGameController _player;
    private readonly Province _own;
    private readonly CountryAI _computer;
    private readonly Province _foreign;

    public BuildingsServiceTests()
    {
        _player = StartGame();
        // Drops the daily listeners of the started game, so that passing days do not disturb the
        // amounts set here and the last test counts only the work of its own orders.
        _player.Services.Time.NewDayEvent.Clear();
        _buildings = Get<IBuildingsService>();
        // The price test needs three provinces of this country besides _foreign.
        _computer = Get<ICountryAIService>().CountryAIList.First(country => country.provinces.Count > 5);
        (_own, _foreign) = (_player.provinces[0], _computer.provinces[0]);
        foreach (var province in _player.provinces.Concat(_computer.provinces))
        {
            province.InitProvinceBuildingSlots();
            // Afterwards a province of the player has one free slot and further ones to be
            // purchased, while one of the computer country has several free; the tests below count
            // on this.
            province.OpenBuildingSlots(10);
        }
        _player.countryEconomy.Money.Value = 100;
        _computer.countryEconomy.Money.Value = 100;
        // With inflation 1 and no modifiers a computer country pays the list price, so a test
        // changes only the factor it is about.
        _computer.countryEconomy.Inflation.Value = 1;
        _computer.countryEconomy.buildingCostTechModificator = 0;
        _computer.countryEconomy.buildingCostGovModificator = 0;
        _computer.countryEconomy.buildingCostGovTypeModificator = 0;
    }

    [Fact]
    public void The_player_pays_for_what_is_built_and_nothing_for_a_refusal()
    {
        // The price may use up the money to the last coin.
        Assert.True(Order(BuildingType.Argo, 100));
        Assert.Equal(0, _player.countryEconomy.Money.Value);
        _player.countryEconomy.Money.Value = 100;

        // Each order meets one obstacle, which is then cleared for the next: the kind is there
        // already, the slot is missing, the money falls short by 0.5, and at last the province is
        // occupied although 5 could be paid.
        AssertRefused("of this type already", () => Order(BuildingType.Argo, 5));
        AssertRefused("no free building slot", () => Order(BuildingType.Trade, 5));
        _own.provinceBuildingSlots[1].PurchaseSlot();
        AssertRefused("Not enough money", () => Order(BuildingType.Trade, 100.5f));
        _own.ProvinceOccupation.Occupated(_computer.CountryIndex);
        AssertRefused("occupied", () => Order(BuildingType.Trade, 5));
    }

    [Fact]
    public void An_upgrade_goes_to_its_slot_even_under_an_occupier()
    {
        var slot = PutUp(_own, BuildingType.Argo);
        // The slot holds Argo of level 0, so neither another kind nor a level that does not exist
        // can be its upgrade. Both calls log an error instead of showing a toast, and ExpectErrors
        // accounts for them.
        Assert.False(_buildings.BuildBuildingPlayer(_own.Index, BuildingType.Trade, 1, 5, false, isUpgrade: true, slot));
        Assert.False(_buildings.BuildBuildingPlayer(_own.Index, BuildingType.Argo, 9, 5, false, isUpgrade: true, slot));
        ExpectErrors("cannot improve Trade", "cannot build Argo of level 9");
        _own.ProvinceOccupation.Occupated(_computer.CountryIndex);
        Assert.True(_buildings.BuildBuildingPlayer(_own.Index, BuildingType.Argo, 1, 5, false, isUpgrade: true, slot));
        // The old level stays in place as the built one while the new level is pending.
        Assert.Equal((0, 1), (slot.CurrentBuiltConfig!.upgradeLevel, slot.PendingConfig!.upgradeLevel));
        AssertRefused("already being improved", () => _buildings.BuildBuildingPlayer(_own.Index, BuildingType.Argo, 1, 5, false, isUpgrade: true, slot));
        // Four calls named a price of 5, but only the accepted one was paid.
        Assert.Equal(95, _player.countryEconomy.Money.Value);
    }

    [Fact]
    public void A_mission_takes_the_place_of_the_first_building_but_never_of_an_order()
    {
        // Argo fills the only free slot, so the mission has to replace it. The second mission
        // finds an unfinished order there and is refused without payment.
        PutUp(_own, BuildingType.Argo);
        Assert.True(Order(BuildingType.Court, 0, isMission: true));
        Assert.Equal(BuildingType.Court, _own.provinceBuildingSlots[0].PendingConfig!.buildingType);
        Assert.False(Order(BuildingType.Trade, 5, isMission: true));
        Assert.Equal(100, _player.countryEconomy.Money.Value);
    }

    /// <summary>
    /// In the second case 2 × (1 + 3 × 0.1) = 2.6: each building of the kind adds a tenth, and the
    /// modifier of -0.5 leaves no trace on the price of Argo. For the Bunker it does count: 2 × (1
    /// - 0.5) = 1.
    /// </summary>
    [Theory]
    [InlineData(BuildingType.Argo, 1f, 0f, 0, 1f)]
    [InlineData(BuildingType.Argo, 2f, -0.5f, 3, 2.6f)]
    [InlineData(BuildingType.Bunker, 2f, -0.5f, 0, 1f)]
    public void A_computer_country_pays_more_for_each_building_of_a_kind(
        BuildingType type, float inflation, float costModificator, int provincesWithIt, float priceFactor)
    {
        var price = MathF.Round(_buildings.GetBuildingConfig(type)!.buildingPrice * priceFactor);
        foreach (var province in _computer.provinces.Skip(1).Take(provincesWithIt))
            PutUp(province, type);
        _computer.countryEconomy.Inflation.Value = inflation;
        _computer.countryEconomy.buildingCostTechModificator = costModificator;
        // The country owns exactly the expected price: a higher one would be refused and a lower
        // one would leave a rest.
        _computer.countryEconomy.Money.Value = price;
        Assert.True(_buildings.BuildBuildingAI(_computer, _foreign.Index, type));
        Assert.Equal(0, _computer.countryEconomy.Money.Value);
        Assert.False(_buildings.BuildBuildingAI(_computer, _foreign.Index, BuildingType.Court));
    }

    [Fact]
    public void A_computer_country_goes_on_with_the_next_level_and_needs_a_free_slot()
    {
        PutUp(_foreign, BuildingType.Argo);
        Assert.True(_buildings.BuildBuildingAI(_computer, _foreign.Index, BuildingType.Argo));
        // The next level goes up as a second building in the next slot; the first Argo is not
        // upgraded in place.
        Assert.Equal(1, _foreign.provinceBuildingSlots[1].PendingConfig!.upgradeLevel);
        PutUp(_foreign, BuildingType.Bunker);
        // Free slots and money are still there, so it is the standing Bunker that prevents this
        // order.
        Assert.False(_buildings.BuildBuildingAI(_computer, _foreign.Index, BuildingType.Bunker));

        // PutUp does not mind repeated kinds, so Road can fill what is left and only the lack of a
        // slot can stop Court.
        while (_foreign.GetFreeProvinceBuildingSlot() is not null)
            PutUp(_foreign, BuildingType.Road);
        var money = _computer.countryEconomy.Money.Value;
        Assert.False(_buildings.BuildBuildingAI(_computer, _foreign.Index, BuildingType.Court));
        Assert.Equal(money, _computer.countryEconomy.Money.Value);
        Assert.DoesNotContain(_player.map.Markers, marker => marker.Sprite?.Key == "message_building");
    }

    [Fact]
    public void A_computer_country_improves_one_building_at_a_time_that_earns_money()
    {
        // The Bunker stands in the first slot to show that it is passed over.
        PutUp(_foreign, BuildingType.Bunker);
        var slots = new[] { PutUp(_foreign, BuildingType.Argo), PutUp(_foreign, BuildingType.Cultural) };
        // With 1 money the upgrade cannot be paid, so the call must change nothing.
        _computer.countryEconomy.Money.Value = 1;
        _buildings.TryUpgrateBuildingAI(_computer, _foreign);
        Assert.Equal(1, _computer.countryEconomy.Money.Value);
        _computer.countryEconomy.Money.Value = 100;
        _buildings.TryUpgrateBuildingAI(_computer, _foreign);
        Assert.Equal([true, false], slots.Select(slot => slot.isUpgrading));
        // One Argo already stands in the country and adds a tenth, hence the factor 1.1.
        var price = 1.1f * slots[0].CurrentBuiltConfig!.upgrades[0].buildingPrice;
        Assert.Equal(100 - MathF.Round(price), _computer.countryEconomy.Money.Value);
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(100, true)]
    public void A_computer_country_builds_the_last_kind_that_a_province_lacks_once_it_is_rich(int reserves, bool builds)
    {
        // Every province gets five kinds, which leaves Education as the one to build.
        foreach (var province in _computer.provinces)
        {
            foreach (var type in new[] { BuildingType.Argo, BuildingType.Cultural, BuildingType.Trade, BuildingType.Industrial, BuildingType.Road })
                PutUp(province, type);
        }
        var economy = _computer.countryEconomy;
        // Wealth is measured in multiples of the country's own minimum: twice that is too little
        // to build, a hundred times is enough.
        economy.Money.Value = reserves * economy.minimalMoneyInBudjetNeeded10monthIncome;

        // One call need not lead to a building, so the result is judged after twenty.
        for (var attempt = 0; attempt < 20; attempt++)
            _computer.TryBuildEconomicBuilding();

        Assert.Equal(builds, _computer.provinces.Any(province => province.IsHasTypeBuilding(BuildingType.Education)));
    }

    [Fact]
    public void Buildings_are_counted_anew_whenever_they_change()
    {
        // The pair holds the buildings of the kind and the provinces that have at least one; two
        // in one province give (2, 1).
        Assert.Equal((0, 0), Count());
        PutUp(_foreign, BuildingType.Argo);
        var second = PutUp(_foreign, BuildingType.Argo);
        Assert.Equal((2, 1), Count());
        PutUp(_computer.provinces[1], BuildingType.Argo);
        Assert.Equal((3, 2), Count());
        // A building under upgrade is not counted, so 3 becomes 2, and deleting it afterwards
        // changes nothing more.
        second.StartConstruction(second.CurrentBuiltConfig!.upgrades[0], null, isUpgrade: true);
        Assert.Equal((2, 2), Count());
        second.DelBuilding();
        Assert.Equal((2, 2), Count());
        // The Argo left in this province must move from the count of the old owner to that of the
        // new one.
        _player.map.TransferProvince(_foreign.Index, _player.CountryIndex);
        Assert.Equal((1, 1), Count());
        Assert.Equal(1, _buildings.GetCountryBuildingsInfo(_player.CountryIndex)[BuildingType.Argo]);
        // An unknown country has zero buildings and causes no exception.
        Assert.Equal(0, _buildings.GetCountryBuildingsInfo(-5)[BuildingType.Argo]);

        (int Buildings, int Provinces) Count()
        {
            var info = _buildings.GetCountryBuildingsInfo(_computer.CountryIndex);
            return (info[BuildingType.Argo], info.GetBuindingsCountInCountryByType(BuildingType.Argo));
        }
    }

    [Fact]
    public void A_new_game_begins_with_the_buildings_of_the_map()
    {
        // Type 8 comes out as Argo with its level 1 kept, Type 13 as Bunker, whose level 5 ends as
        // level 0.
        _own.Attributes["Buildings"] = """{"Buildings":[{"Type":8,"Level":1},{"Type":13,"Level":5}]}""";
        // Text that is not JSON must leave the province with free slots and not stop the start of
        // the game.
        _foreign.Attributes["Buildings"] = "?";
        _buildings.AddStartGameBuildingFromAttribute(_player.map.Provinces);
        Assert.Equal(
            [(BuildingType.Argo, 1), (BuildingType.Bunker, 0)],
            _own.provinceBuildingSlots.Where(slot => slot.CurrentBuiltConfig is not null)
                .Select(slot => (slot.CurrentBuiltConfig!.buildingType, slot.CurrentBuiltConfig.upgradeLevel)));
        Assert.All(_foreign.provinceBuildingSlots, slot => Assert.Equal(BuildingSlotState.Free, slot.BuildingSlotState));
    }

    [Fact]
    public void Signs_of_buildings_stand_in_their_province()
    {
        var signs = _player.map.Provinces.SelectMany(province => province.provinceBuildingSlots, (province, slot) => (province, slot.gameMarker))
            .Where(sign => sign.gameMarker is not null)
            .ToList();
        // Without this the next check would also pass if there were no signs at all.
        Assert.True(signs.Count > 100);
        Assert.All(signs, sign => Assert.Equal(sign.province, _player.map.ProvinceAt(sign.gameMarker!.Position)));
    }

    [Fact]
    public void No_work_outlives_its_game()
    {
        // Whether each order is accepted does not matter, as long as some work listens to the
        // days, which is checked before leaving.
        Order(BuildingType.Argo, 0);
        Order(BuildingType.Bunker, 0);
        _buildings.BuildBuildingAI(_computer, _foreign.Index, BuildingType.Bunker);
        var days = _player.Services.Time.NewDayEvent;
        Assert.NotEqual(0, days.Count);
        LeaveGame(_player);
        Assert.Equal(0, days.Count);
    }

    /// <summary>
    /// A refusal has to return false and also tell the player the reason, which is looked for in
    /// the text of the toast.
    /// </summary>
    private static void AssertRefused(string reason, Func<bool> order)
    {
        Assert.False(order());
        Assert.Contains(reason, PopUp<ToastPopUp>().Description);
    }

    /// <summary>
    /// Orders a new building of level 0 in _own and leaves the choice of the slot to the service.
    /// </summary>
    private bool Order(BuildingType type, float price, bool isMission = false) =>
        _buildings.BuildBuildingPlayer(_own.Index, type, 0, price, isMission, isUpgrade: false, null);

    /// <summary>
    /// Puts up a finished building of the basic level, free of charge and past the checks on
    /// orders. The province must have a free slot.
    /// </summary>
    private ProvinceBuildingSlot PutUp(Province province, BuildingType type)
    {
        var slot = province.GetFreeProvinceBuildingSlot()!;
        _buildings.BuildBuildingInSlot(province, slot, _buildings.GetBuildingConfig(type)!);
        return slot;
    }
}
