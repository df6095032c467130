using Kestrava.Engine;
using Kestrava.Game.Military;
using Kestrava.Game.Tactical;

namespace Kestrava.Workshop.Board;

/// <summary>A unit to be copied.</summary>
/// <param name="Create">Makes the unit on an object of its own below the given one.</param>
public sealed record UnitPrefab(Func<SceneObject, Unit> Create, ArmyBaseUnit Values)
{
    public static UnitPrefab Of<T>(ArmyBaseUnit values) where T : Unit, new() => new(board => SceneObject.With<T>(board), values);
}

/// <summary>Sets out the same units for each side, anywhere on the board.</summary>
public sealed class RandomUnitGenerator(CellGrid grid)
{
    public int NumberOfPlayers { get; init; } = 2;

    /// <summary>The units of a side. If there are more than cells, as many come as there is room for, from all sides alike.</summary>
    public List<Unit> SpawnUnits(IEnumerable<UnitPrefab> prefabs)
    {
        var cells = grid.Cells.Where(cell => !cell.IsTaken).OrderBy(_ => Dice.Rules.Value).ToList();
        var places = prefabs.SelectMany(_ => Enumerable.Range(0, NumberOfPlayers), (prefab, player) => (prefab, player));
        return [.. places.Zip(cells, (place, cell) => Spawn(place.prefab, place.player, cell))];
    }

    private Unit Spawn(UnitPrefab prefab, int player, Cell cell)
    {
        var unit = prefab.Create(grid.Owner);
        unit.Initialize(grid, cell, player, [prefab.Values.Clone()]);
        grid.AddUnit(unit);
        return unit;
    }
}
