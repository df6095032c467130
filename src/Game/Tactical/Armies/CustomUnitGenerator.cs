using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tactical;

/// <summary>Puts units on the board: whole armies, or in a battle from the menu what the player buys, one by one.</summary>
public sealed partial class CustomUnitGenerator
{
    private readonly CellGrid _grid;
    private readonly Cell[][] _startCells;
    private readonly Cell?[] _planeCells;

    public CustomUnitGenerator(CellGrid grid)
    {
        _grid = grid;
        _startCells = [FindStartCells('a'), FindStartCells('A')];
        _planeCells = [FindStart(BoardConfig.PlayerPlane), FindStart(BoardConfig.EnemyPlane)];
    }

    /// <summary>Both armies take their places, the planes first.</summary>
    public void SpawnUnits(BattleSide player, BattleSide enemy)
    {
        BattleSide[] sides = [player, enemy];
        for (var number = 0; number < sides.Length; number++)
        {
            if (sides[number].Planes is { Count: > 0 } planes && _planeCells[number] is { } cell && planes[0].FightsOnBoard)
                Spawn(planes, cell, number, sides[number].Flag);
        }
        for (var number = 0; number < sides.Length; number++)
            SpawnLandUnits(sides[number], number);
    }

    /// <summary>
    /// Each of the first units stands on a cell of its own. Later ones reinforce the smallest unit of their model, or
    /// stay out of the battle if there is none.
    /// </summary>
    private void SpawnLandUnits(BattleSide side, int playerNumber)
    {
        var cells = _startCells[playerNumber];
        var units = new List<Unit>();
        for (var place = 0; place < side.LandUnits.Count; place++)
        {
            var unit = side.LandUnits[place];
            if (place >= cells.Length)
                units.FindAll(other => other.armyUnit == unit.armyUnit).MinBy(other => other.armyBaseUnits.Count)?.Reinforce(unit);
            else if (unit.FightsOnBoard)
                units.Add(Spawn([unit], cells[place], playerNumber, side.Flag));
        }
    }

    /// <summary>The units that such a board would leave out of the battle.</summary>
    internal static IEnumerable<ArmyBaseUnit> FindReserves(IReadOnlyList<ArmyBaseUnit> army, int places) =>
        army.Skip(places).Where(unit => !army.Take(places).Any(other => other.armyUnit == unit.armyUnit));

    private Unit Spawn(IEnumerable<ArmyBaseUnit> units, Cell cell, int playerNumber, Sprite? flag = null)
    {
        var unit = SceneObject.With<Unit>(_grid.Owner);
        unit.Initialize(_grid, cell, playerNumber, units);
        unit.unitUI.flagImg = flag;
        _grid.AddUnit(unit);
        return unit;
    }

    private Cell[] FindStartCells(char first) =>
        [.. Enumerable.Range(first, 26).Select(letter => FindStart((char)letter)).TakeWhile(cell => cell is not null).Select(cell => cell!)];

    private Cell? FindStart(char letter)
    {
        var row = _grid.Board.start.FindIndex(row => row.Contains(letter));
        return row < 0 ? null : _grid.GetCell(_grid.Board.start[row].IndexOf(letter), row);
    }
}
