using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tests.Military;

public sealed class ArmyTests : GameTest
{
    private readonly MapGameController _player;
    private readonly IStaticDataService _staticData;

    public ArmyTests()
    {
        _player = StartGame();
        _staticData = Get<IStaticDataService>();
        _player.army.DemobilizeAll();
        _player.countryEconomy.Inflation.Value = 2;
    }

    private Army Army => _player.army;

    [Fact]
    public void Rebels_are_enemies_only_on_the_players_land()
    {
        var own = _player.map.GetCountry(_player.CountryIndex)!;
        var army = Get<IDiplomacyService>().CreateNewCountryWithoutProvinces(own, _player.provinces[3])!.army.LandArmy[0];
        Assert.Equal(Standing.Enemy, army.Piece!.Value.Standing);
        army.PlaceAt(_player.map.GetCountry(Spain)!.provinces[0].Centre);
        Assert.Equal(Standing.Other, army.Piece!.Value.Standing);
    }

    [Fact]
    public void Countries_begin_with_the_weapons_of_their_level_and_doctrine()
    {
        foreach (var country in Get<ICountryAIService>().CountryAIList.Append<ICountry>(_player))
        {
            Assert.Equal(country.countryConfig.doctrine, country.army.doctrine);
            Assert.NotEmpty(country.army.landArmyAvailableUnit);
            Assert.All(country.army.landArmyAvailableUnit, unit => Assert.Equal(country.army.doctrine, unit.doctrine));
            Assert.Equal(country.countryConfig.isNuclearTacticMissiles || country.countryConfig.isNuclearIntercontinentalMissiles, country.army.isHasAtomic);
        }
    }

    [Fact]
    public void A_new_model_pushes_out_what_is_two_periods_older()
    {
        var army = new Army();
        foreach (var (unit, period) in new[] { (ArmyUnit.T34, 0), (ArmyUnit.T55, 1), (ArmyUnit.T72, 2), (ArmyUnit.T72, 2) })
            army.LandArmyAddUnlockedUnitTechConfig(Model(unit, ArmyUnitType.Tank, period));
        army.LandArmyAddUnlockedUnitTechConfig(Model(ArmyUnit.BRDM2, ArmyUnitType.LAV, 0));
        Assert.Equal([ArmyUnit.BRDM2, ArmyUnit.T72, ArmyUnit.T55], army.landArmyAvailableUnit.Select(unit => unit.armyUnit));
    }

    [Theory]
    [InlineData(Doctrine.West, ArmyUnit.M706)]
    [InlineData(Doctrine.East, ArmyUnit.BRDM2)]
    public void Rebels_begin_with_one_light_vehicle_and_end_with_their_last_army(Doctrine doctrine, ArmyUnit unit)
    {
        var countries = Get<ICountryAIService>();
        var config = _player.countryConfig.Clone();
        config.doctrine = doctrine;
        var rebels = countries.InitCoutryAI(-7, isRebel: true, afterSave: true, config)!;
        Assert.Equal([unit], rebels.army.landArmyAvailableUnit.Select(model => model.armyUnit));

        var place = _player.provinces[0].Centre;
        var (first, second) = (PutArmy(rebels, place: place), PutArmy(rebels, place: place));
        first.DestroyArmy();
        Assert.False(rebels.isDie);
        second.DestroyArmy();
        Assert.True(rebels.isDie);
    }

    [Fact]
    public void Armies_are_counted_paid_and_forgotten_when_they_are_gone()
    {
        var counts = new List<int>();
        Army.tankCountEvent.Add(counts.Add);
        var armies = new[] { PutArmy(_player, 3), PutArmy(_player, 1), PutArmy(_player, 2) };
        PutArmy(_player, 1, ArmyUnit.PT109);

        Assert.Equal([1, 2, 3], counts);
        Assert.Equal((7, 4, 6), (Army.GetAllArmyUnitsCount(), Army.GetArmyAllTypeUnitsCount(), Army.GetAllLandDevisionCount(ArmyTypeId.Land)));
        var (tank, boat) = (Model(ArmyUnit.T34), Model(ArmyUnit.PT109));
        Assert.Equal(2 * (6 * tank.monthMaintenance + boat.monthMaintenance), Army.GetAllArmyMaintanceSpend(), 3);
        Assert.Equal(6 * tank.attackMax + boat.attackMax, Army.GetAllArmyAttackStrength());

        armies[0].DestroyArmy();
        armies[1].DestroyArmy();
        Assert.Equal([armies[2]], Army.LandArmy);
    }

    [Fact]
    public void Units_learn_of_a_new_spirit_once_after_three_seconds()
    {
        var army = PutArmy(_player);
        var before = army.armyBaseUnits[0].fightingSpiritMax;
        Army.armySpiritGovModificator = 0.2f;
        Run(2);
        Army.armySpiritGovTypeModificator = 0.1f;
        Assert.Equal(before, army.armyBaseUnits[0].fightingSpiritMax);
        Run(1.5f);
        Assert.Equal(1.3f, army.armyBaseUnits[0].fightingSpiritMax, 3);
    }

    [Theory]
    [InlineData(5, 2, 3)]
    [InlineData(1, 2, 0)]
    [InlineData(4, 0, 4)]
    public void Units_are_sent_home_one_by_one(int units, int count, int left)
    {
        PutArmy(_player, units);
        Army.DemobilizeCount(count);
        Run(0.06f);
        Assert.Equal(Math.Max(left, units - 1), Army.GetAllArmyUnitsCount());
        Run(0.2f);
        Assert.Equal(left, Army.GetAllArmyUnitsCount());
        Assert.Empty(_player.map.Blasts);
    }

    [Fact]
    public void A_saved_army_comes_back_without_unknown_models()
    {
        var army = new Army();
        army.InitFromSave(_player, _player.map.Game!, new ArmyData
        {
            doctrine = Doctrine.East,
            fleetAttackTechPoints = 3,
            isHasAtomic = true,
            nuclearArsenalData = new NuclearArsenalData { uranium = -4, tacticalWarheads = 2 },
            armyUnitTypeAttackBuffs = [new ArmyUnitTypeBuffs { armyUnitType = ArmyUnitType.Tank, buffValue = 2 }],
            landArmyAvailableUnit = [ArmyUnit.T72, (ArmyUnit)9999, ArmyUnit.T55],
            generalsInHeadquater = [new GeneralSaveData { name = "A", experience = 2.5f }],
        });
        Assert.Equal((Doctrine.East, 3, true), (army.doctrine, army.fleetAttackTechPoints.Value, army.isHasAtomic));
        Assert.Equal((0, 2), (army.nuclearArsenal.uranium.Value, army.nuclearArsenal.tacticalWarheads.Value));
        Assert.Equal(2, army.armyUnitTypeAttackDictionary[ArmyUnitType.Tank]);
        Assert.Equal([ArmyUnit.T72, ArmyUnit.T55], army.landArmyAvailableUnit.Select(unit => unit.armyUnit));
        Assert.Equal((PersonStatus.Available, 2), (army.generals[0].genegalBehaviour, army.generals[0].GetStarsCount()));
    }

    [Fact]
    public void A_unit_fights_by_its_strength_and_dies_below_one()
    {
        var army = PutArmy(_player, 2);
        var unit = army.armyBaseUnits[0];
        (unit.unitNumberMax, unit.unitNumber, unit.attackMax) = (50, 40, 10);
        Army.landArmyAttackTechPoints.Value = 2;
        Assert.Equal(10, unit.AttackPower);
        unit.AttackedDamageUnit(39);
        Assert.Contains(unit, army.armyBaseUnits);
        unit.AttackedDamageUnit(0.01f);
        Assert.DoesNotContain(unit, army.armyBaseUnits);
    }

    [Fact]
    public void Research_into_a_type_of_unit_makes_those_units_stronger()
    {
        var (army, other) = (PutArmy(_player), PutArmy(_player, unit: ArmyUnit.BRDM2));
        var (tank, scout) = (army.armyBaseUnits[0], other.armyBaseUnits[0]);
        tank.defenceMax = 0.3f;
        var (attack, strength, scoutAttack) = (tank.AttackPower, Army.GetAllArmyAttackStrength(), scout.AttackPower);
        Army.IncrementAttackArmyUnitValue(ArmyUnitType.Tank, 2);
        Army.IncrementDefenceArmyUnitValue(ArmyUnitType.Tank, 5);
        Assert.Equal((attack + 2, strength + 2, scoutAttack), (tank.AttackPower, Army.GetAllArmyAttackStrength(), scout.AttackPower));
        Assert.Equal(0.35f, tank.Defence, 3);

        Army.IncrementDefenceArmyUnitValue(ArmyUnitType.Tank, 100);
        Assert.Equal(0.9f, tank.Defence, 3);
    }

    [Theory]
    [InlineData(0, 10, true, 0, 50)]
    [InlineData(0.03f, 10, true, 0, 50)]
    [InlineData(1, 10, true, 0.95f, 70)]
    [InlineData(1, 11, true, 0.95f, 55)]
    [InlineData(1, 10, false, 0.95f, 55)]
    public void Losses_are_replaced_from_the_reserve(float recruits, int armySize, bool isAtHome, float recruitsLeft, float strength)
    {
        _player.countryEconomy.Recruit.Value = recruits;
        var army = PutArmy(_player, armySize);
        army.isInOwnCountry = isAtHome;
        var unit = army.armyBaseUnits[0];
        (unit.unitNumberMax, unit.unitNumber) = (100, 50);
        unit.HealUnitHp();
        Assert.Equal((recruitsLeft, strength), (_player.countryEconomy.Recruit.Value, unit.unitNumber));
    }

    [Fact]
    public void Computer_countries_pay_gold_prices_in_money()
    {
        var unit = new ArmyBaseUnit { priceList = [Price(ResourceType.Money, 4), Price(ResourceType.Gold, 3), Price(ResourceType.Money, 6)] };
        Assert.Equal([(ResourceType.Money, 30), (ResourceType.Gold, 3)], Read(unit.GetFinalPriceList(isAI: false, 1.5f, 2)));
        Assert.Equal([(ResourceType.Money, 120)], Read(unit.GetFinalPriceList(isAI: true, 1.5f, 2)));
        Assert.Equal([(ResourceType.Money, 15)], Read(new ArmyBaseUnit { priceMoney = 5 }.GetFinalPriceList(isAI: false, 1.5f, 2)));

        static IEnumerable<(ResourceType, float)> Read(List<ResourceValueSimple> prices) =>
            prices.Select(price => (price.resourceType, price.currentValue));
    }

    [Theory]
    [InlineData(100, 2, 0, 36)]
    [InlineData(0, 0, 5, 2)]
    [InlineData(0, 0, 1, 1)]
    public void Foreign_sellers_take_gold(float listMoney, float listGold, float money, float gold)
    {
        var unit = new ArmyBaseUnit { priceMoney = money, priceList = [Price(ResourceType.Money, listMoney), Price(ResourceType.Gold, listGold)] };
        Assert.Equal(gold, unit.GetForeignPrice().currentValue);
    }

    [Fact]
    public void Generals_learn_more_slowly_from_the_second_star_on()
    {
        var general = new General { experience = 1.9995f };
        general.AddExperiance(1);
        Assert.Equal(2.0005f, general.experience, 4);
        general.AddExperiance(1);
        Assert.Equal(2.001f, general.experience, 4);
        Assert.Equal((4, 5), (new General { experience = 4.99f }.GetStarsCount(), new General { experience = 6.5f }.GetStarsCount()));

        general.SetInArmy(PutArmy(_player));
        general.SendToHeadquater();
        Assert.Equal([general], Army.generals);
        Assert.Null(general.generalArmy);
    }

    private ArmyBaseUnit Model(ArmyUnit unit) => _staticData.GetUnitConfigByType(unit)!.armyBaseUnit;

    private static ArmyStaticData Model(ArmyUnit unit, ArmyUnitType type, int period) =>
        new() { armyUnit = unit, armyUnitType = type, unitPeriod = (UnitPeriod)period };

    private static ResourceValueSimple Price(ResourceType type, float value) => new() { resourceType = type, currentValue = value };
}
