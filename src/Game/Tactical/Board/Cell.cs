using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

/// <summary>What a cell shows the player.</summary>
public enum CellMark
{
    None,
    Highlighted,
    Reachable,
    Path,
}

/// <summary>A place of the battle board for one unit.</summary>
public abstract class Cell : Component
{
    private readonly List<Cell> _neighbours = [];

    public int Column { get; private set; }

    public int Row { get; private set; }

    public BoardPoint Centre { get; protected set; }

    /// <summary>The place in the grid's list.</summary>
    public int Index { get; private set; }

    public CellType cellType { get; private set; }

    /// <summary>The movement points that it takes to enter.</summary>
    public float MovementCost { get; private set; }

    /// <summary>What the ground does to a unit in it.</summary>
    public IReadOnlyList<Buff> buffAbilities { get; private set; } = [];

    /// <summary>The living unit that stands here.</summary>
    public Unit? CurrentUnit { get; set; }

    /// <summary>The unit that has just fallen here and is still in the way.</summary>
    public Unit? Wreck { get; set; }

    public bool IsTaken => CurrentUnit is not null || Wreck is not null;

    /// <summary>The neighbours that exist, always in the same order of directions.</summary>
    public IReadOnlyList<Cell> Neighbours => _neighbours;

    /// <summary>The places among the neighbours that lie opposite each other, if none is missing.</summary>
    public abstract IReadOnlyList<(int One, int Other)> OppositeNeighbours { get; }

    public CellMark Mark { get; private set; }

    public virtual void Init(int index, int column, int row, BoardConfig board, GroundConfig ground)
    {
        (Index, Column, Row) = (index, column, row);
        (cellType, MovementCost, buffAbilities) = (ground.cellType, ground.MovementCost, ground.buffAbilities);
    }

    public void FindNeighbours(IReadOnlyDictionary<(int Column, int Row), Cell> cells)
    {
        foreach (var place in Around)
        {
            if (cells.TryGetValue(place, out var neighbour))
                _neighbours.Add(neighbour);
        }
    }

    /// <summary>The steps to another cell of the same board.</summary>
    public abstract int GetDistance(Cell other);

    public void MarkAsReachable() => Mark = CellMark.Reachable;

    public void MarkAsPath() => Mark = CellMark.Path;

    public void MarkAsHighlighted() => Mark = CellMark.Highlighted;

    public void UnMark() => Mark = CellMark.None;

    public override string ToString() => $"({Column}, {Row})";

    /// <summary>Where the neighbours would be, also beyond the edge of the board.</summary>
    protected abstract IEnumerable<(int Column, int Row)> Around { get; }
}
