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

    /// <summary>Nothing where the price stands elsewhere.</summary>
    public required ResourceSlotUI? Cost { get; init; }

    public static UnitFigures Of(MapGameController country, ArmyBaseUnit unit, bool withCost)
    {
        var isPlane = unit.ArmyTypeId == ArmyTypeId.Plane;
        return new UnitFigures
        {
            Attack = unit.attackMax + (int)country.army.GetAttackTechPoints(unit),
            Defence = Figures.Whole((unit.defenceMax + country.army.GetDefenceTechPoints(unit)) * 100) + "%",
            Maintenance = WriteMaintenance(unit.monthMaintenance * country.countryEconomy.Inflation.Value),
            MoveRange = isPlane ? Figures.Short(unit.moveMaxRadiusKm) + " km" : "",
            AttackRange = (isPlane || unit.ArmyTypeId == ArmyTypeId.Ship) && unit.StrikesOnMap ? Figures.Short(unit.AtackRadiusKm) + " km" : "",
            Speed = isPlane ? Figures.Short(unit.flySpeedKmHour) + " km/h" : "",
            Cost = withCost ? CostOf(unit) : null,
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
        Cost = null,
    };

    /// <summary>The smallest amounts keep a third decimal.</summary>
    internal static string WriteMaintenance(float maintenance) => Figures.Rounded(maintenance, maintenance > 0.01f ? 2 : 3);

    private static ResourceSlotUI CostOf(ArmyBaseUnit unit) => unit.currencyType == CurrencyType.Gold
        ? ResourceSlotUI.Of(CurrencyType.Gold, unit.priceGold)
        : ResourceSlotUI.Of(CurrencyType.Money, unit.priceMoney);
}
