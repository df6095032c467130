/*
 * Checks the resources of a country: their bounds, saving, debt, payment, occupied land and the
 * monthly income. The player has Norway and Sweden is the computer neighbour, so rules that differ
 * between the two can be compared within one game. Economy reads through _player, which is not
 * readonly because the last test starts a second game; from then on it means the new country.
 */
using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tests.Country;

public sealed class EconomyTests : GameTest
{
    private MapGameController _player;

    public EconomyTests() => _player = StartGame(Norway);

    private CountryEconomy Economy => _player.countryEconomy;

    private static CountryAI Neighbour => ComputerCountry(Sweden);

    private static BankruptPopUp Bankruptcy => PopUp<BankruptPopUp>();

    /// <summary>
    /// The flag says whether the amount is added or taken. Power stops at 100 instead of 120,
    /// influence at 0, inflation and the building time factor at 1, and money at a debt of 5000.
    /// </summary>
    [Fact]
    public void No_resource_leaves_its_bounds()
    {
        Economy.Power.Value = 90;
        Economy.ChangePower(30, true);
        Economy.ChangeDiplomaticInfluence(500, false);
        Economy.ChangeInflation(0.01f, false);
        Economy.ChangeConstructionBuildTimeCoef(3, true);
        Economy.ChangeMoney(100_000, false);
        Assert.Equal(
            (100, 0, 1, 1, -5000),
            (Economy.Power.Value, Economy.DiplomaticInfluence.Value, Economy.Inflation.Value, Economy.ConstructionBuildTimeCoef.Value, Economy.Money.Value));
        // Money is also kept as text among the attributes of the country on the map, and the two
        // must agree.
        Assert.Equal("-5000", _player.map.Countries[Norway].Attributes[CountryEconomy.MONEY]);
    }

    [Fact]
    public void Even_the_smallest_country_can_raise_a_unit()
    {
        Economy.Population.Value = 1;
        // A share of one inhabitant would be less than a whole recruit, so the bound is never
        // below 1 here.
        Economy.ChangeRecruit(5, true);
        Assert.Equal(1, Economy.Recruit.Value);
    }

    /// <summary>
    /// For an alliance the weight 2.5 earns 5 points but twice that weight only 6, and a negative
    /// weight earns nothing instead of costing.
    /// </summary>
    [Theory]
    [InlineData(DiplomaticInfluenceEventType.SignAlliance, 2.5f, 55)]
    [InlineData(DiplomaticInfluenceEventType.SignAlliance, 5, 56)]
    [InlineData(DiplomaticInfluenceEventType.SignAlliance, -1, 50)]
    [InlineData(DiplomaticInfluenceEventType.RefuseAllianceCall, 1, 38)]
    [InlineData(DiplomaticInfluenceEventType.ExpansionProvince, 1, 50)]
    public void Deeds_change_what_the_world_thinks(DiplomaticInfluenceEventType deed, float weight, float influence)
    {
        Economy.DiplomaticInfluence.Value = 50;
        Economy.AddDiplomaticInfluence(deed, weight);
        Assert.Equal(influence, Economy.DiplomaticInfluence.Value);
    }

    [Fact]
    public void A_saved_game_remembers_every_resource()
    {
        var saved = Neighbour.countryEconomy.ToSaveData();
        // The data goes through JSON text and back, so a field that is lost in writing shows up.
        Economy.LoadFromSaveData(PlainJson.Read<CountryEconomyData>(PlainJson.Write(saved))!);
        Assert.Equivalent(saved, Economy.ToSaveData());
        // Compared by itself, since equal save data would not reveal a resource that ToSaveData
        // leaves out.
        Assert.Equal(Neighbour.countryEconomy.Recruit.Value, Economy.Recruit.Value);
    }

    [Fact]
    public void The_reserve_is_a_share_of_the_people()
    {
        var share = Get<IGameData>().GameComplicationData.maxArmyReservesPercentOfPopulation / 100;
        Neighbour.countryEconomy.Population.Value = 1000;
        // 5000 is far above the bound, so what remains is the bound itself.
        Neighbour.countryEconomy.ChangeRecruit(5000, true);
        Assert.Equal(1000 * share * Neighbour.army.armyLimitKumulativeModificator, Neighbour.countryEconomy.Recruit.Value, 3);
    }

    [Fact]
    public void In_an_easy_game_prices_rise_for_computer_countries_only()
    {
        Economy.Inflation.Value = Neighbour.countryEconomy.Inflation.Value = 2;
        foreach (var economy in new[] { Economy, Neighbour.countryEconomy })
        {
            economy.ChangeInflation(1, true);
            economy.ChangeInflation(0.5f, false);
        }
        // The player's rise is ignored, 2 - 0.5 = 1.5, while the neighbour gets both changes, 2 +
        // 1 - 0.5 = 2.5.
        Assert.Equal((1.5f, 2.5f), (Economy.Inflation.Value, Neighbour.countryEconomy.Inflation.Value));
    }

    [Fact]
    public void A_debt_holds_the_game_until_the_player_takes_aid()
    {
        Economy.Inflation.Value = 1.25f;
        Economy.Money.Value = 10;
        // Exactly 0 is not yet a debt; the next hundredth is.
        Economy.ChangeMoney(10, false);
        Assert.False(Bankruptcy.IsActiveAndEnabled);

        Economy.ChangeMoney(0.01f, false);
        Assert.True(Bankruptcy.IsActiveAndEnabled);
        Assert.True(Get<ITimeService>().isPause);
        Assert.Equal("+37", Bankruptcy.SmallReward!.Amount);

        TakeAid();
        // The aid of 37 is added to the debt of 0.01 and does not replace it.
        Assert.Equal(36.99f, Economy.Money.Value, 3);

        // A debt that stays is a new bankruptcy, but the aid taken lets the game go on.
        Economy.ChangeMoney(1000, false);
        TakeAid();
    }

    [Fact]
    public void Prices_of_one_resource_are_paid_together()
    {
        Economy.Money.Value = 100;
        SetGold(10);
        // 60 and 40 are each affordable, and together they just fit into 100. With 41 in the next
        // line the sum is 101 and fails, though each part alone could be paid.
        AssertPayable(null, (ResourceType.Money, 60), (ResourceType.Gold, 10), (ResourceType.Money, 40));
        AssertPayable(ResourceType.Money, (ResourceType.Money, 60), (ResourceType.Gold, 5), (ResourceType.Money, 41));
        AssertPayable(ResourceType.Gold, (ResourceType.Money, 100), (ResourceType.Gold, 11));
        AssertPayable(ResourceType.Power, (ResourceType.Power, 101));
        AssertPayable(ResourceType.Prestige, (ResourceType.Prestige, 1));

        // The negative price pays nothing back: 100 - 60 leaves 40, not 45.
        _player.PayPlayer(Prices((ResourceType.Money, 60), (ResourceType.Gold, 4), (ResourceType.Money, -5)));
        Assert.Equal((40, 6), (Economy.Money.Value, Get<IGameData>().Gold));
    }

    [Fact]
    public void Occupied_land_is_marked_once_and_given_back_whole()
    {
        var province = _player.map.Countries[Sweden].provinces[0];
        var stability = province.Stability.Value;
        _player.PlayerOccupatedProvince(province.Index);
        // The repeated call must add no second entry and, as the last check shows, must not cost
        // another 5 stability.
        _player.PlayerOccupatedProvince(province.Index);
        Assert.Equal(Sweden, Assert.Single(_player.occupiedProvinces.Entries).occupatedCountryIndex);
        Assert.True(_player.map.Snapshot.Surfaces.ContainsKey(province.Index));

        _player.RemoveOccupatedProvince(Sweden);
        Assert.Empty(_player.occupiedProvinces.Entries);
        Assert.Empty(_player.map.Snapshot.Surfaces);
        Assert.False(province.ProvinceOccupation.isOccupied);
        Assert.Equal(stability - 5, province.Stability.Value);
    }

    [Fact]
    public void A_month_counts_once_in_the_second_game_of_a_run()
    {
        // Keeps the economy of the first game to see whether it still hears the month after that
        // game was left.
        var left = Economy;
        LeaveGame(_player);
        _player = StartGame(Sweden);
        left.Power.Value = Economy.Power.Value = 10;
        BeginMonth();
        // The old economy stays at 10, and the new one gets its monthly power once, not twice.
        Assert.Equal((10, 10 + Economy.PlanePower.Value), (left.Power.Value, Economy.Power.Value));
    }

    /// <summary>
    /// Takes the small reward, lets the window close and checks that time goes on; a debt must be
    /// open before.
    /// </summary>
    private static void TakeAid()
    {
        Bankruptcy.SmallRewardButton!.Press();
        Run(0.5f);
        Assert.False(Bankruptcy.IsActiveAndEnabled);
        Assert.False(Get<ITimeService>().isPause);
    }

    private void AssertPayable(ResourceType? missing, params (ResourceType, float)[] prices)
    {
        Assert.Equal(missing is null, _player.CanPayPlayer(Prices(prices), out var found));
        // When everything can be paid, CanPayPlayer reports Money as the resource, so a null here
        // expects that value.
        Assert.Equal(missing ?? ResourceType.Money, found);
    }

    private static List<ResourceValueSimple> Prices(params (ResourceType Type, float Amount)[] prices) =>
        [.. prices.Select(price => ResourceValueSimple.Of(price.Type, price.Amount))];
}
