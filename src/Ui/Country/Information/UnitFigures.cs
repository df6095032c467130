using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Country;

/// <summary>What a unit can do in the hands of a country.</summary>
public sealed class UnitFigures
{
    public required int Attack { get; init; }

    public required string Defence { get; init; }

    /// <summary>In money a month, at the country's prices; empty in battle.</summary>
    public required string Maintenance { get; init; }

    // In km and km/h, in battle in cells; empty for a branch that has none of its own
    public required string MoveRange { get; init; }

    /// <summary>How far it goes in a turn of a battle; empty on the map.</summary>
    public string Cells { get; init; } = "";

    public required string AttackRange { get; init; }

    public required string Speed { get; init; }

    /// <summary>What the country pays for it today, the recruit included; nothing where the price stands elsewhere.</summary>
    public IReadOnlyList<ResourceSlotUI>? Price { get; init; }

    public static UnitFigures Of(MapGameController country, ArmyBaseUnit unit, bool withCost)
    {
        var isPlane = unit.ArmyTypeId == ArmyTypeId.Plane;
        return new UnitFigures
        {
            Attack = AttackOf(unit, country.army),
            Defence = $"{DefenceOf(unit, country.army)}%",
            Maintenance = WriteMaintenance(unit.monthMaintenance * country.countryEconomy.Inflation.Value),
            MoveRange = isPlane ? Figures.Short(unit.moveMaxRadiusKm) + " km" : "",
            AttackRange = IsForBoard(unit) ? "" : WriteRangeOnMap(unit),
            Speed = isPlane ? Figures.Short(unit.flySpeedKmHour) + " km/h" : "",
            Price = withCost ? PriceOf(country, unit) : null,
        };
    }

    public static UnitFigures OfBattle(ArmyBaseUnit unit) => new()
    {
        Attack = unit.attackMax,
        Defence = Figures.Whole(unit.defenceMax * 100) + "%",
        Maintenance = "",
        Cells = $"{unit.movementPoints}",
        MoveRange = "",
        AttackRange = $"{unit.attackRange}",
        Speed = "",
    };

    /// <summary>The smallest amounts keep a third decimal.</summary>
    internal static string WriteMaintenance(float maintenance) => Figures.Rounded(maintenance, maintenance > 0.01f ? 2 : 3);

    /// <summary>A nuclear missile strikes with the force of its warhead, which no research changes.</summary>
    internal static int AttackOf(ArmyBaseUnit unit, Army forces) => NuclearMissileSpec.Of(unit.nuclearMissileType) is { } missile
        ? (int)missile.Damage
        : unit.attackMax + (int)forces.GetAttackTechPoints(unit);

    /// <summary>In percent. As shares, 0.08 and 0.02 make a little less than 10 %.</summary>
    internal static int DefenceOf(ArmyBaseUnit unit, Army forces) => (int)Figures.Round((unit.defenceMax + forces.GetDefenceTechPoints(unit)) * 100, 3);

    /// <summary>Troops fight from cell to cell, all others over the map.</summary>
    internal static bool IsForBoard(ArmyBaseUnit unit) => unit is { ArmyTypeId: ArmyTypeId.Land, FightsOnBoard: true };

    /// <summary>Empty for what carries no weapons.</summary>
    internal static string WriteRangeOnMap(ArmyBaseUnit unit) => unit.StrikesOnMap ? $"{Figures.Short(unit.AtackRadiusKm)} km" : "";

    private static IReadOnlyList<ResourceSlotUI> PriceOf(MapGameController country, ArmyBaseUnit unit) =>
        [.. ResourceSlotUI.Of(country.UnitOrders.GetPrice(unit, isForeign: false)), ResourceSlotUI.Of(ResourceType.Recruit, 1)];
}
