using Kestrava.Game.Military;
using Kestrava.Game.Tactical;
using BattleSide = Kestrava.Game.Speech.BattleSide;

namespace Kestrava.Desktop.Tactical;

/// <summary>Puts two armies opposite each other on the field of a <see cref="FieldLook"/>: up to five groups of each, taken from its own units.</summary>
internal static class Lineup
{
    // The first group carries the panel of the army.
    private static readonly BoardPoint[] _ownPlaces = [new(5.45f, 1.8f), new(4.25f, 3), new(4.3f, 1.15f), new(5.5f, 3.2f), new(3.05f, 2)];
    private static readonly BoardPoint[] _enemyPlaces = [new(9.2f, 2), new(10.3f, 2.9f), new(10.1f, 1.15f), new(9.2f, 3.45f), new(11.2f, 1.95f)];
    private static readonly BoardPoint _ownSky = new(3.25f, 1.5f);
    private static readonly BoardPoint _enemySky = new(11.35f, 1.5f);

    public static IReadOnlyList<UnitSight> Of(BattleSide own, BattleSide enemy) => [.. Place(own, isEnemy: false), .. Place(enemy, isEnemy: true)];

    private static IEnumerable<UnitSight> Place(BattleSide side, bool isEnemy)
    {
        var places = isEnemy ? _enemyPlaces : _ownPlaces;
        // Each kind stands there as often as its share of the army allows.
        var units = side.Army.OrderBy(unit => unit.armyUnit).ToList();
        var groups = Math.Min(places.Length, units.Count);
        for (var i = 0; i < groups; i++)
        {
            var group = Show(units[i * units.Count / groups], places[i], isEnemy);
            yield return i > 0 ? group : group with { HasPanel = true, Flag = side.Flag, Count = units.Count, Strength = side.Strength };
        }
        if (side.Aircraft is { } aircraft)
            yield return Show(aircraft, isEnemy ? _enemySky : _ownSky, isEnemy) with { Heading = isEnemy ? 180 : 0 };
    }

    private static UnitSight Show(ArmyBaseUnit unit, BoardPoint place, bool isEnemy) => new(UnitReader.PictureOf(unit.armyUnit), place)
    {
        Shape = UnitReader.ShapeOf(unit.ArmyTypeId, unit.ArmyUnitType),
        IsEnemy = isEnemy,
        FacesLeft = isEnemy,
        HasMoved = true,
        HasPanel = false,
        Strength = unit.ArmyUnitStrengthCoef,
    };
}
