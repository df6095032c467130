/*
 * Turns a country's forces into ArmyData and builds them up again in two steps. InitFromSave has
 * to run first: it sets the country and the world and brings back research and models, and
 * CreateArmyFromData then relies on them to look up units and drop armies on the map. CreateArmy
 * makes one army from its stored form and calls itself for the troops aboard, which are nested in
 * the entry of their carrier.
 */
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Military;

/// <summary>The way into a saved game and back.</summary>
public sealed partial class Army
{
    /// <summary>On the plane of the map: some hundred km, more than any strait that armies cross.</summary>
    internal const float OffTheCoast = 0.003f;

    /// <summary>
    /// Groups and fleets still being built share the lists of the ready ones; on loading,
    /// daysToRaise above 0 tells them apart.
    /// </summary>
    public ArmyData ToSaveData() => new()
    {
        doctrine = doctrine,
        tanks = Store(LandArmy),
        airplanes = Store(Airplanes.Concat(Unfinished.OfType<AirplaneBase>())),
        ships = Store(Ships.Concat(Unfinished.OfType<ShipBase>())),
        landArmyAttackTechPoints = landArmyAttackTechPoints.Value,
        airplaneAttackTechPoints = airplaneAttackTechPoints.Value,
        fleetAttackTechPoints = fleetAttackTechPoints.Value,
        landArmyDefenceTechPoints = landArmyDefenceTechPoints.Value,
        airplaneDefenceTechPoints = airplaneDefenceTechPoints.Value,
        fleetDefenceTechPoints = fleetDefenceTechPoints.Value,
        landArmyAvailableUnit = landArmyAvailableUnit.ConvertAll(unit => unit.armyUnit),
        aviationAvailableUnit = aviationAvailableUnit.ConvertAll(unit => unit.armyUnit),
        fleetAvailableUnit = fleetAvailableUnit.ConvertAll(unit => unit.armyUnit),
        armyUnitTypeAttackBuffs = Store(_armyUnitTypeAttackDictionary),
        armyUnitTypeDefanceBuffs = Store(_armyUnitTypeDefenceDictionary),
        isHasAtomic = isHasAtomic,
        nuclearArsenalData = nuclearArsenal.ToSaveData(),
        generalsInHeadquater = _country.IsPlayer ? generals.ConvertAll(GeneralSaveData.Of) : [],
    };

    /// <summary>The forces of a saved game, without the armies on the map. Models that no longer exist are left out.</summary>
    public void InitFromSave(ICountry country, GameWorld world, ArmyData armyData)
    {
        (_country, _world) = (country, world);
        doctrine = armyData.doctrine;
        landArmyAttackTechPoints.Value = armyData.landArmyAttackTechPoints;
        landArmyDefenceTechPoints.Value = armyData.landArmyDefenceTechPoints;
        airplaneAttackTechPoints.Value = armyData.airplaneAttackTechPoints;
        airplaneDefenceTechPoints.Value = armyData.airplaneDefenceTechPoints;
        fleetAttackTechPoints.Value = armyData.fleetAttackTechPoints;
        fleetDefenceTechPoints.Value = armyData.fleetDefenceTechPoints;
        nuclearArsenal.LoadFromSaveData(armyData.nuclearArsenalData);
        isHasAtomic = armyData.isHasAtomic;
        // ToGeneral does not carry the stored status over, so AddGeneral has to make him
        // Available.
        foreach (var general in armyData.generalsInHeadquater)
            AddGeneral(general.ToGeneral());
        // Sets the value instead of adding to it. A type that the save lacks keeps what it has, 0
        // in a new Army.
        foreach (var buff in armyData.armyUnitTypeAttackBuffs)
            _armyUnitTypeAttackDictionary[buff.armyUnitType] = buff.buffValue;
        foreach (var buff in armyData.armyUnitTypeDefanceBuffs)
            _armyUnitTypeDefenceDictionary[buff.armyUnitType] = buff.buffValue;
        // Fills the list directly and not through Unlock, so newModelEvent is not raised and no
        // older model is pushed out.
        Restore(landArmyAvailableUnit, armyData.landArmyAvailableUnit);
        Restore(aviationAvailableUnit, armyData.aviationAvailableUnit);
        Restore(fleetAvailableUnit, armyData.fleetAvailableUnit);
    }

    /// <summary>Puts the armies of a saved game back on the map.</summary>
    public void CreateArmyFromData(ArmyData armyData)
    {
        foreach (var stored in armyData.tanks.Concat(armyData.airplanes).Concat(armyData.ships))
            CreateArmy(stored);
    }

    private ArmyBase? CreateArmy(ArmySaveData stored)
    {
        // FreshUnit gives null for an unknown model and OfType drops it: of three stored units
        // with one unknown, two come back. With none left there is no army, nor are its troops
        // aboard created.
        var units = stored.unitSaveDatas.Select(FreshUnit).OfType<ArmyBaseUnit>().ToList();
        if (units.Count == 0)
            return null;
        // The first unit's model decides what is dropped. FreshUnit has already found its config,
        // hence the "!".
        var army = _world.GameFactory.DropArmy(_country, _world.StaticData.GetUnitConfigByType(units[0].armyUnit)!, FindPlace(stored, units[0]), isNew: stored.daysToRaise > 0);
        foreach (var aboard in stored.troopsAboard)
        {
            // The troops are dropped on the map as an army of their own before the carrier takes
            // them in.
            if (CreateArmy(aboard) is LandArmy troops)
                army.TakeAboard(troops);
        }
        army.Restore(stored, units);
        return army;
    }

    /// <summary>Where the army stood. Troops far out at sea are back home.</summary>
    private MapPoint FindPlace(ArmySaveData stored, ArmyBaseUnit unit)
    {
        var place = stored.mapPosition.ToPoint();
        if (unit.ArmyTypeId != ArmyTypeId.Land || _world.Map.Shapes.FindLand(place, OffTheCoast) is not null)
            return place;
        // The nearest province by its centre. A country without provinces gets null from MinBy,
        // and the army stays at its stored place.
        return _country.provinces.MinBy(province => province.Centre.KmTo(place))?.Centre ?? place;
    }

    private ArmyBaseUnit? FreshUnit(UnitSaveData stored)
    {
        // Works on a clone, since the config is shared by all units of the model.
        if (_world.StaticData.GetUnitConfigByType(stored.armyUnit)?.armyBaseUnit.Clone() is not { } unit)
        {
            Log.Warning($"There is no unit {stored.armyUnit}.");
            return null;
        }
        // The maximum is not stored but worked out from the present modifiers: 0.1 and 0.05 give
        // 1.15.
        unit.fightingSpiritMax = armySpirit;
        unit.FightingSpirit = stored.fightSpirit;
        unit.unitNumber = stored.unitNumber;
        return unit;
    }

    /// <summary>
    /// Empties the list first, so that models already in it are not doubled, and keeps the stored
    /// order.
    /// </summary>
    private void Restore(List<ArmyStaticData> available, List<ArmyUnit> stored)
    {
        available.Clear();
        available.AddRange(stored.Select(_world.StaticData.GetUnitConfigByType).OfType<ArmyStaticData>());
    }

    /// <summary>Troops aboard are stored with what carries them.</summary>
    private static List<ArmySaveData> Store(IEnumerable<ArmyBase> armies) =>
        [.. armies.Where(army => army.armyState != ArmyState.Dead && army is not LandArmy { isDesant: true }).Select(army => army.ToSaveData())];

    private static List<ArmyUnitTypeBuffs> Store(Dictionary<ArmyUnitType, int> buffs) =>
        [.. buffs.Select(buff => new ArmyUnitTypeBuffs { armyUnitType = buff.Key, buffValue = buff.Value })];
}
