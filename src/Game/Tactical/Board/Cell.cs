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

/// <summary>A hexagon of the battle board.</summary>
public sealed class Cell : Component
{
    private readonly List<Cell> _neighbours = new(HexCoord.Directions.Count);

    public int Column { get; private set; }

    public int Row { get; private set; }

    public HexCoord CubeCoord { get; private set; }

    public BoardPoint Centre { get; private set; }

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

    public CellMark Mark { get; private set; }

    public void Init(int index, int column, int row, HexGridType layout, GroundConfig ground)
    {
        (Index, Column, Row) = (index, column, row);
        CubeCoord = HexCoord.FromOffset(column, row, layout);
        Centre = layout is HexGridType.even_q or HexGridType.odd_q
            ? new BoardPoint(CubeCoord.X, CubeCoord.Z + CubeCoord.X / 2f)
            : new BoardPoint(CubeCoord.X + CubeCoord.Z / 2f, CubeCoord.Z);
        (cellType, MovementCost, buffAbilities) = (ground.cellType, ground.MovementCost, ground.buffAbilities);
    }

    public void FindNeighbours(IReadOnlyDictionary<HexCoord, Cell> cells)
    {
        foreach (var direction in HexCoord.Directions)
        {
            if (cells.TryGetValue(CubeCoord + direction, out var neighbour))
                _neighbours.Add(neighbour);
        }
    }

    /// <summary>The steps to another cell.</summary>
    public int GetDistance(Cell other) => CubeCoord.DistanceTo(other.CubeCoord);

    public void MarkAsReachable() => Mark = CellMark.Reachable;

    public void MarkAsPath() => Mark = CellMark.Path;

    public void MarkAsHighlighted() => Mark = CellMark.Highlighted;

    public void UnMark() => Mark = CellMark.None;

    public override string ToString() => $"({Column}, {Row})";
}
