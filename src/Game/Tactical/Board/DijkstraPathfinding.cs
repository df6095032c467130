namespace Kestrava.Game.Tactical;

public static class DijkstraPathfinding
{
    /// <summary>The cheapest ways from a cell to all others that can be reached over cells that may be entered.</summary>
    public static CellPaths FindAllPaths(IReadOnlyList<Cell> cells, Cell origin, Func<Cell, bool> canEnter)
    {
        var paths = new CellPaths(cells, origin);
        var queue = new HeapPriorityQueue<Cell>();
        queue.Enqueue(origin, 0);
        while (queue.Count > 0)
        {
            var cell = queue.Dequeue();
            foreach (var neighbour in cell.Neighbours)
            {
                if (canEnter(neighbour) && paths.Offer(neighbour, cell))
                    queue.Enqueue(neighbour, paths.CostTo(neighbour));
            }
        }
        return paths;
    }
}
