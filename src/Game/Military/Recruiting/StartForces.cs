using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Military;

/// <summary>The armies and warheads with which a country enters a new game.</summary>
public sealed class StartForces(ICountry country, GameWorld world)
{
    private const int SmallestForce = 10;
    private const int UnitsPerArmy = 10;
    private const int SilosOfPlayer = 3;
    private const int FewestProvincesToReplace = 4;
    private const float SecondsToAdvice = 10;
    private const int UnitsPerFarArmy = 30;
    private const int FewestProvincesOfFarArmies = 4;
    private const int FactoriesOfPlayer = 3;
    private const float UnitsPerLandCount = 0.1f;
    private const float UnitsPerAirCount = 0.12f;

    private static readonly LocalizedText _needStartBuildEdvance = new("start.buildFactories");

    private readonly CountryConfig _config = country.countryConfig;

    // Every second unit is the simplest of its doctrine.
    private bool IsEast => country.army.doctrine == Doctrine.East;

    /// <summary>All that the country has, if the game is one with armies; else the player gets a few units to begin with.</summary>
    public void Raise()
    {
        if (world.GameData.isStartArmy)
        {
            RaiseLandAndAir(_config.landArmyCount, UnitsPerLandCount, country.army.landArmyAvailableUnit, IsEast ? ArmyUnit.BRDM2 : ArmyUnit.M706);
            RaiseLandAndAir(_config.aviationCount, UnitsPerAirCount, country.army.aviationAvailableUnit, IsEast ? ArmyUnit.Mig15 : ArmyUnit.F84);
            RaiseFleet((int)(_config.fleetCount * UnitsPerLandCount));
            RaiseNuclearForces();
        }
        else if (country.IsPlayer)
        {
            RaiseFirst(_config.landArmyCount, country.army.landArmyAvailableUnit);
            RaiseFirst(_config.aviationCount, country.army.aviationAvailableUnit);
            RaiseFleet(1);
            if (!world.Tutorial.IsTutorial && !world.Tutorial.isHintFirstTime)
                world.Player.StartRoutine(AdviseToArm());
        }
        if (country.IsPlayer && country.army.LandArmy.Count == 0)
            RaiseLastResort();
    }

    private static IEnumerator<Wait> AdviseToArm()
    {
        yield return Wait.Seconds(SecondsToAdvice);

        // An offer of the store would give way to him, and the player press his button instead.
        yield return Wait.While(() => UIPopupController.PackPopUps.Any());
        UIPopupController.ShowLowSidePopUp(new PopUpMessage(Advisor.Name, _needStartBuildEdvance[Languages.OfPlayer]) { Informative = true, IsPatient = true });
    }

    /// <summary>Nobody leads a country without any soldiers: one vehicle is on its way.</summary>
    private void RaiseLastResort()
    {
        if (FindSites() is not [var province, ..])
            return;
        PutUp(BuildingType.MilitaryFactory, province);
        province.RaiseArmy(country, world.StaticData.GetUnitConfigByType(ArmyUnit.M706)!);
    }

    private void RaiseLandAndAir(int strength, float share, List<ArmyStaticData> available, ArmyUnit simplest)
    {
        available = available.FindAll(model => model.armyUnitType != ArmyUnitType.Missiles);
        if (strength <= SmallestForce || available.Count == 0 || country.provinces.Count == 0)
            return;
        var isFar = !country.IsPlayer && country.provinces.Count >= FewestProvincesOfFarArmies && !world.Countries.IsCountryCloseToPlayer(country.CountryIndex);
        var size = isFar ? UnitsPerFarArmy : UnitsPerArmy;
        var count = (int)(strength * share);
        var armiesWithFactory = !country.IsPlayer ? 1 : available[0].armyBaseUnit.ArmyTypeId == ArmyTypeId.Land ? FactoriesOfPlayer : count;
        ArmyBase? army = null;
        for (var i = 0; i < count; i++)
        {
            var model = i % 2 == 1 ? world.StaticData.GetUnitConfigByType(simplest)! : Dice.Rules.Pick(available);
            if (i % size == 0)
                army = Found(model, withFactory: i < size * armiesWithFactory);
            else
                army?.MergeArmies([Fresh(model)]);
        }
    }

    private void RaiseFirst(int strength, List<ArmyStaticData> available)
    {
        available = available.FindAll(model => model.armyUnitType != ArmyUnitType.Missiles);
        if (strength > SmallestForce && available.Count > 0 && country.provinces.Count > 0)
            Found(Dice.Rules.Pick(available), withFactory: true);
    }

    /// <summary>A new army; with a factory, the building that makes its units is put up beside it if there is none.</summary>
    private ArmyBase? Found(ArmyStaticData model, bool withFactory)
    {
        var factory = model.armyBaseUnit.needTypeBuilding;
        var province = Dice.Rules.Pick(FindPlaces(factory));
        if (withFactory)
            PutUp(factory, province);
        return SpawnPoints.FindForNew(world, province, model.armyBaseUnit) is { } place
            ? world.GameFactory.DropArmy(country, model, place, isNew: false)
            : null;
    }

    /// <summary>Where there is room for a factory. Where room is short, a first army begins beside one that stands already.</summary>
    private IReadOnlyList<Province> FindPlaces(BuildingType factory)
    {
        var isFirst = factory == BuildingType.Airport ? country.army.Airplanes.Count == 0 : country.army.LandArmy.Count == 0;
        List<Province>[] places =
        [
            FindProvincesWith(BuildingSlotState.Free),
            isFirst ? [.. country.provinces.Where(province => province.IsHasTypeBuilding(factory))] : [],
            FindProvincesWith(BuildingSlotState.Selling),
        ];
        return Array.Find(places, found => found.Count > 0) ?? country.provinces;
    }

    private List<Province> FindProvincesWith(BuildingSlotState state) =>
        [.. country.provinces.Where(province => province.provinceBuildingSlots.Any(slot => slot.BuildingSlotState == state))];

    /// <summary>All ships form one fleet off the first port, which lies on the homeland if that has a coast.</summary>
    private void RaiseFleet(int ships)
    {
        var available = country.army.fleetAvailableUnit;
        var ports = world.Map.Countries[country.CountryIndex].Homeland.Concat(country.provinces).Where(province => province.Shape.CanHavePort).ToList();
        var port = (country.IsPlayer ? ports.Find(province => province.IsHasTypeBuilding(BuildingType.Shipyard)) : null) ?? ports.FirstOrDefault();
        if (_config.fleetCount <= SmallestForce || available.Count == 0 || port is null)
            return;
        if (country.IsPlayer)
            PutUp(BuildingType.Shipyard, port);
        var simplest = world.StaticData.GetUnitConfigByType(IsEast ? ArmyUnit.Pr183 : ArmyUnit.PT109)!;
        var fleet = world.GameFactory.DropArmy(country, Dice.Rules.Pick(available), port.Shape.SeaPoint!.Value, isNew: false);
        for (var i = 1; i < ships; i++)
            fleet.MergeArmies([Fresh(i % 2 == 1 ? simplest : Dice.Rules.Pick(available))]);
    }

    private void RaiseNuclearForces()
    {
        if (_config.isNuclearTacticMissiles)
        {
            var silos = Enumerable.Repeat(BuildingType.MissileSilo, country.IsPlayer ? SilosOfPlayer : 1);
            BuildingType[] programme = [BuildingType.UraniumPlant, BuildingType.NuclearWeaponFactory, .. silos];
            foreach (var building in programme)
            {
                if (FindSites().FindAll(site => !site.IsHasTypeBuilding(building)) is { Count: > 0 } sites)
                    PutUp(building, Dice.Rules.Pick(sites));
            }
            country.army.nuclearArsenal.ChangeTacticalWarheads(country.IsPlayer ? 20 : 100, true);
        }
        if (_config.isNuclearIntercontinentalMissiles)
            country.army.nuclearArsenal.ChangeIntercontinentalWarheads(country.IsPlayer ? 10 : 50, true);
    }

    /// <summary>Provinces with room for a building. Where all is built up, one that is still for sale is opened.</summary>
    private List<Province> FindSites()
    {
        var free = FindProvincesWith(BuildingSlotState.Free);
        if (free.Count > 0)
            return free;
        var forSale = country.provinces.SelectMany(province => province.provinceBuildingSlots).FirstOrDefault(slot => slot.BuildingSlotState == BuildingSlotState.Selling);
        forSale?.PurchaseSlot();
        return forSale is null ? [] : [forSale.Province];
    }

    private void PutUp(BuildingType type, Province province)
    {
        if (!province.IsHasTypeBuilding(type) && FindSlot(province) is { } slot && world.Buildings.GetBuildingConfig(type) is { } building)
            world.Buildings.BuildBuildingInSlot(province, slot, building);
    }

    /// <summary>The player finds what raises his units wherever they stand: room is made for it, in a larger country at the cost of another building.</summary>
    private ProvinceBuildingSlot? FindSlot(Province province)
    {
        if (country.IsPlayer && province.GetFreeProvinceBuildingSlot() is null)
        {
            var slots = province.provinceBuildingSlots;
            if (slots.FirstOrDefault(slot => slot.BuildingSlotState == BuildingSlotState.Selling) is { } forSale)
                forSale.PurchaseSlot();
            else if (country.provinces.Count >= FewestProvincesToReplace)
                slots.FirstOrDefault(slot => slot.CurrentBuiltConfig?.buildingType != BuildingType.Cityhall)?.DelBuilding();
        }
        return province.GetFreeProvinceBuildingSlot();
    }

    private ArmyBaseUnit Fresh(ArmyStaticData model)
    {
        var unit = model.armyBaseUnit.Clone();
        unit.BeFresh(country.army.armySpirit);
        return unit;
    }
}
