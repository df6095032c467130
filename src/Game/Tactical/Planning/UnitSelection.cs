using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

/// <summary>In which order the computer's units act. Each is chosen only after the one before has acted.</summary>
public static class UnitSelection
{
    public static IEnumerable<Unit> SelectNext(CellGrid grid) =>
        grid.Rules.unitSelection == UnitSelectionType.MovementFreedomUnitSelection
            ? SelectByFreedom(grid.GetCurrentPlayerUnits())
            : grid.GetCurrentPlayerUnits();

    /// <summary>How many ways lead out of the unit's cell.</summary>
    public static int GetFreedom(Unit unit) => unit.Cell.Neighbours.Count(unit.IsCellMovableTo);

    /// <summary>Who has most room moves first and makes way for the others.</summary>
    private static IEnumerable<Unit> SelectByFreedom(List<Unit> units)
    {
        while (units.Count > 0)
        {
            var next = units.MaxBy(GetFreedom)!;
            units.Remove(next);
            yield return next;
        }
    }
}
