/*
 * Checks that each unit model, kind and projectile has data, and that the figures of each unit are
 * usable. Check tests completeness first, then sends each unit through CheckUnit, which takes the
 * permitted branches from Branches, and finally looks at the price of the two starting units. A
 * unit can give several findings, since no test stops the others.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tools;

/// <summary>Every model exists, its branch fits its kind, and its figures are ones that battles can work with.</summary>
internal static class UnitRules
{
    /// <summary>
    /// The price must stay strictly below this: 19 passes, 20 does not. A starting unit without
    /// data is reported too, because a comparison with null is false.
    /// </summary>
    private const float StarsOfNewPlayer = 20;
    private const float HighestDefence = 0.9f;

    public static void Check(StaticDataService data, DataReport report)
    {
        report.Count("units", data.AllStaticArmyDictionary.Count);
        report.RequireAll<ArmyUnit>("units", model => data.GetUnitConfigByType(model) is not null);
        report.RequireAll<ArmyUnitType>("units of the kind", kind => data.AllStaticArmyDictionary.Values.Any(unit => unit.armyUnitType == kind));
        report.RequireAll<ProjectileType>("projectiles", type => data.GetProjectileConfigByType(type) is not null);
        foreach (var unit in data.AllStaticArmyDictionary.Values)
            CheckUnit(unit, report);

        // With these two every player enters the first battles.
        foreach (var first in new[] { ArmyUnit.M706, ArmyUnit.BRDM2 })
            report.Require(
                data.GetUnitConfigByType(first)?.armyBaseUnit.priceMoney < StarsOfNewPlayer,
                $"Unit {first} costs more stars than a new player has.");
    }

    private static void CheckUnit(ArmyStaticData unit, DataReport report)
    {
        var stats = unit.armyBaseUnit;
        var name = $"Unit {unit.armyUnit}";
        report.Require(
            Branches(unit.armyUnitType).Contains(stats.ArmyTypeId),
            $"{name}: a {unit.armyUnitType} does not belong to the branch {stats.ArmyTypeId}.");
        report.Require(
            stats.defenceMax is >= 0 and <= HighestDefence,
            $"{name}: defenceMax must lie between 0 and {HighestDefence}.");
        report.Require(stats.attackMax >= 0 && stats.unitNumberMax > 0, $"{name}: it needs a strength and no negative attack.");
        report.Require(
            stats.AtackRadiusKm > 0 && stats.moveMaxRadiusKm > 0 && stats.moveSpeed > 0,
            $"{name}: its radii and its speed must be above 0.");
        // Rebel units are excused from having a builder here and a price below; all others need
        // both building days and a building.
        report.Require(stats.isRebel || (stats.dayBuild > 0 && stats.needTypeBuilding != BuildingType.NonBuilding), $"{name}: nothing builds it.");
        // Either form of price is enough: priceMoney may be 0 when priceList has an entry. The
        // pattern turns down a null list as well as an empty one.
        report.Require(stats.isRebel || stats.priceMoney > 0 || stats.priceList is { Length: > 0 }, $"{name}: it has no price.");
        // The speed matters for planes alone; a ship or land unit passes with 0.
        report.Require(stats.ArmyTypeId != ArmyTypeId.Plane || stats.flySpeedKmHour > 0, $"{name}: it flies without speed.");
    }

    /// <summary>
    /// The ranges follow the numeric order of ArmyUnitType. A kind inserted between Fighter and
    /// Drone counts as a plane without a change here, and one that no arm names counts as a land
    /// unit, so reordering the enum can move kinds to another branch.
    /// </summary>
    private static ArmyTypeId[] Branches(ArmyUnitType kind) => kind switch
    {
        >= ArmyUnitType.Fighter and <= ArmyUnitType.Drone => [ArmyTypeId.Plane],
        >= ArmyUnitType.Kater and <= ArmyUnitType.Carrier => [ArmyTypeId.Ship],
        // Warheads are ordered like land units.
        ArmyUnitType.Missiles => [ArmyTypeId.Missiles, ArmyTypeId.Land],
        _ => [ArmyTypeId.Land],
    };
}
