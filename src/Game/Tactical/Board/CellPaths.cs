namespace Kestrava.Game.Tactical;

/// <summary>The cheapest ways from one cell to all others.</summary>
public sealed class CellPaths
{
    private readonly Cell _origin;
    private readonly Cell?[] _previous;
    private readonly float[] _costs;

    public CellPaths(IReadOnlyList<Cell> cells, Cell origin)
    {
        _origin = origin;
        _previous = new Cell?[cells.Count];
        _costs = new float[cells.Count];
    }

    /// <summary>The movement points to a cell; 0 for the origin and where there is no way.</summary>
    public float CostTo(Cell cell) => _costs[cell.Index];

    /// <summary>The cells entered on the way, the last one first; none where there is no way.</summary>
    public IReadOnlyList<Cell> To(Cell destination)
    {
        var path = new List<Cell>();
        for (var cell = destination; _previous[cell.Index] is { } previous; cell = previous)
            path.Add(cell);
        return path;
    }

    /// <summary>Takes the way over the previous cell if it is cheaper than what was known.</summary>
    internal bool Offer(Cell cell, Cell previous)
    {
        var cost = _costs[previous.Index] + cell.MovementCost;
        if (cell == _origin || (_previous[cell.Index] is not null && cost >= _costs[cell.Index]))
            return false;
        _costs[cell.Index] = cost;
        _previous[cell.Index] = previous;
        return true;
    }
}
