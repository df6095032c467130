using Kestrava.Engine;

namespace Kestrava.Game.Tactical;

/// <summary>Where a unit can go, and how it walks there.</summary>
public partial class Unit
{
    private CellPaths? _paths;

    /// <summary>Where the unit is seen: on its way it is still short of its cell.</summary>
    public BoardPoint Position { get; protected set; }

    public bool FacesLeft { get; private set; }

    public bool IsMoving { get; private set; }

    /// <summary>The cheapest ways from the unit's cell, as they were at the start of its turn, its last selection or its last move.</summary>
    private CellPaths Paths => _paths ??= DijkstraPathfinding.FindAllPaths(cellGrid.Cells, Cell, IsCellMovableTo);

    public bool IsCellMovableTo(Cell cell) => !cell.IsTaken;

    /// <summary>Looks at the board anew: others have moved since.</summary>
    public void CachePaths() => _paths = null;

    /// <summary>The way to a cell, its end first; empty if there is none.</summary>
    public IReadOnlyList<Cell> FindPath(Cell destination) => Paths.To(destination);

    /// <summary>The movement points to a cell; 0 if there is no way.</summary>
    public float GetPathCost(Cell destination) => Paths.CostTo(destination);

    /// <summary>The cells that the unit can still reach in this turn.</summary>
    public HashSet<Cell> GetAvailableDestinations() =>
        [.. cellGrid.Cells.Where(cell => GetPathCost(cell) is > 0 and var cost && cost <= MovementPoints && IsCellMovableTo(cell))];

    /// <summary>The unit counts as being on its destination at once; the walk is only to be seen.</summary>
    public void Move(Cell destination, IReadOnlyList<Cell> path)
    {
        var origin = Cell;
        MovementPoints -= path.Sum(cell => cell.MovementCost);
        TakeCell(destination);
        IsMoving = true;
        StartRoutine(Walk(path));
        cellGrid.OnUnitMoved(new MovementEventArgs(origin, destination, path, this));
    }

    protected void TakeCell(Cell destination)
    {
        // What the ground gave stays with the ground.
        EndBuffs(_ => true);
        Cell.CurrentUnit = null;
        destination.CurrentUnit = this;
        Cell = destination;
        FeelNewPlace();
        _paths = null;
    }

    private IEnumerator<Wait> Walk(IReadOnlyList<Cell> path)
    {
        foreach (var cell in path.Reverse())
        {
            var start = Position;
            TurnTo(cell.Centre);
            for (var way = 0f; way < 1;)
            {
                yield return Wait.Frame;
                way += cellGrid.Rules.MovementAnimationSpeed * Clock.FrameTime;
                Position = start.Towards(cell.Centre, way);
            }
        }
        IsMoving = false;
    }

    private void TurnTo(BoardPoint point)
    {
        if (point.X != Position.X)
            FacesLeft = point.X < Position.X;
    }
}
