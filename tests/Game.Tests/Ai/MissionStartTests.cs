/*
 * Checks that a mission's starting data is carried out: armies, buildings, wars, alliances,
 * resources and rebels. Sweden, led by the computer, receives it as one StartCountryData, while
 * the player's Norway gets armies, buildings and rebels through separate calls. The constructor
 * starts the game as Norway and dismisses Sweden's armies, so whatever stands there later came
 * from the mission.
 */
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tests.Ai;

/// <summary>A mission prescribes how Sweden begins; the player leads Norway.</summary>
public sealed class MissionStartTests : GameTest
{
    private readonly MapGameController _norway;
    private readonly CountryAI _sweden;

    public MissionStartTests()
    {
        _norway = StartGame(Norway);
        Run(3);
        _sweden = ComputerCountry(Sweden);
        _sweden.army.DemobilizeAll();
    }

    [Fact]
    public void Armies_and_buildings_are_begun_where_the_mission_wants_them()
    {
        var port = _sweden.provinces.First(province => province.Shape.CanHavePort);
        // A province that cannot have a port is needed to show that a ship ordered there is left
        // out.
        var inland = _sweden.provinces.First(province => !province.Shape.CanHavePort);
        _sweden.countryEconomy.Money.Value = 1000;

        _sweden.InitMissionStartSettings(new StartCountryData
        {
            isStartArmy = true,
            startArmyUnitDatas =
            [
                new() { armyUnit = ArmyUnit.T34, provincePositionIndex = inland.Index },
                new() { armyUnit = ArmyUnit.F16, provincePositionIndex = inland.Index },
                new() { armyUnit = ArmyUnit.OHPerry, provincePositionIndex = port.Index },
                new() { armyUnit = ArmyUnit.OHPerry, provincePositionIndex = inland.Index },
            ],
            isStartBuildings = true,
            startBuildingDatas = [new() { startBuildingType = BuildingType.Bunker, provincePositionIndex = inland.Index }],
        });

        // Four armies are ordered but three expected, as the ship meant for the inland province is
        // dropped. The lists are joined because units under construction can be found in either,
        // and land armies come first, so armies[0] is the tank unit.
        ArmyBase[] armies = [.. _sweden.army.LandArmy, .. _sweden.army.Unfinished];
        Assert.Equal([ArmyTypeId.Land, ArmyTypeId.Plane, ArmyTypeId.Ship], armies.Select(army => army.armyTypeId));
        Assert.All(armies, army => Assert.Equal(ArmyState.Construction, army.armyState));
        Assert.Equal(inland, armies[0].Province);
        Assert.True(inland.IsConstractiongBuildingInProvince());
    }

    [Fact]
    public void Friends_and_foes_are_those_of_the_mission_alone()
    {
        var finland = ComputerCountry(Finland);
        var poland = ComputerCountry(Poland);
        // Finland gets an ally of its own to show that war with Finland does not draw Estonia in:
        // Sweden's war list must hold Finland alone.
        finland.diplomaticReletions.SignAlliance(Estonia, CountryReletion.MaxRelation);

        _sweden.InitMissionStartSettings(new StartCountryData
        {
            isWar = true,
            warCountries = [Finland],
            isAlliance = true,
            playerAllianceCountries = [Poland, Norway],
        });

        Assert.Equal([Finland], _sweden.diplomaticReletions.GetWarList());
        Assert.Equal([Sweden], finland.diplomaticReletions.GetWarList());
        // Between computer countries the alliance must be entered on both sides.
        Assert.True(poland.diplomaticReletions.IsAllianceWith(Sweden) && _sweden.diplomaticReletions.IsAllianceWith(Poland));
        Assert.True(_sweden.diplomaticReletions.IsAllianceWith(Norway));
        // With the player it is one-sided: Sweden counts Norway as an ally, but Norway's own
        // relations stay as they were.
        Assert.False(_norway.diplomaticReletions.IsAllianceWith(Sweden));
    }

    [Fact]
    public void What_the_mission_gives_is_there_a_second_later_whatever_war_and_revolt_have_cost()
    {
        var province = _sweden.provinces[2];

        // War and revolt are part of the same start, so their costs could eat into the resources
        // given here.
        _sweden.InitMissionStartSettings(new StartCountryData
        {
            money = 250,
            recruit = 7,
            power = 40,
            stability = 50,
            isWar = true,
            warCountries = [Finland],
            isStartRebel = true,
            startRebelDatas = [new() { provincePositionIndex = province.Index }],
        });
        // Runs just past one second, by which time the mission's values must stand.
        Run(1.1f);

        var economy = _sweden.countryEconomy;
        // Recruits come out at ten times the mission's number, 7 giving 70, while money and power
        // are taken as they are.
        Assert.Equal((250, 70, 40), (economy.Money.Value, economy.Recruit.Value, economy.Power.Value));
        // Stability may drift by less than one point from the 50 prescribed.
        Assert.InRange(economy.Stability.Value, 49.01f, 50.99f);
        // Assert.Single returns the only rebel, whose first land army must stand in the province
        // the mission named.
        Assert.Equal(province, Assert.Single(Get<ICountryAIService>().GetRebelsIn(Sweden)).army.LandArmy[0].Province);
    }

    [Fact]
    public void The_player_gets_armies_buildings_and_rebels_for_nothing()
    {
        var province = _norway.provinces.First(province => province.Shape.CanHavePort);
        // Noted before the orders and compared at the end; no day passes in between, so income
        // cannot hide a cost.
        var money = _norway.countryEconomy.Money.Value;
        _norway.army.DemobilizeAll();

        _norway.MissionStartArmy([new() { armyUnit = ArmyUnit.T34, provincePositionIndex = province.Index }, new() { armyUnit = ArmyUnit.OHPerry, provincePositionIndex = province.Index }], isRandom: false);
        _norway.MissionStartBuilding([new() { startBuildingType = BuildingType.Bunker, provincePositionIndex = province.Index }], isRandom: false);
        _norway.MissionStartRebel([new() { provincePositionIndex = province.Index }], isRandom: false);

        // The land unit is found among the land armies at once, whereas the ship is listed as
        // unfinished.
        Assert.Equal(province, Assert.Single(_norway.army.LandArmy).Province);
        Assert.Single(_norway.army.Unfinished);
        Assert.True(province.IsConstractiongBuildingInProvince());
        Assert.Single(Get<ICountryAIService>().GetRebelsIn(Norway));
        Assert.Equal(money, _norway.countryEconomy.Money.Value);
    }
}
