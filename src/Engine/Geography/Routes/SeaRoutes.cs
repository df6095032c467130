namespace Kestrava.Engine.Geography;

/// <summary>
/// Finds ways over water. Cells of open sea are joined to squares of up to sixteen cells a side, so that an ocean
/// is crossed in a few steps while coasts keep their detail.
/// </summary>
internal sealed partial class SeaRoutes
{
    // Ships reach the sea grid from any bay that is not farther than this many cells from it.
    private const int HarbourReach = 2;

    // Between islands, a ship under way may see the grid only from afar.
    private const int FarthestView = 8;

    // A little more faith in the estimate than is due halves the search and lengthens the way by half a percent.
    private const float Haste = 1.1f;

    // Without ice, fleets between Europe and Asia would take the way over the pole, which is the shortest.
    private const float IceFactor = 4;

    private readonly SeaGrid _sea;
    private readonly LandIndex _land;

    /// <summary>For each cell the number of its block; -1 on land and where a ship is shut in.</summary>
    private readonly int[] _blocks = new int[MapGrid.CellCount];

    private readonly Exit[][] _exits;

    /// <summary>For each block the number of the connected water it belongs to.</summary>
    private readonly int[] _waters;

    public SeaRoutes(SeaGrid sea, LandIndex land)
    {
        _sea = sea;
        _land = land;
        Array.Fill(_blocks, -1);
        var squares = JoinOpenSea();
        var steps = new List<Exit>();
        _exits = [.. squares.Select((square, block) => FindExits(block, square, steps))];
        foreach (var exit in sea.Channels.SelectMany(BothWays))
            _exits[_blocks[exit.From]] = [.. _exits[_blocks[exit.From]], exit];
        _waters = ConnectedGroups.Number(_exits.Length, block => _exits[block].Select(exit => _blocks[exit.To]));
        _beacons = PlaceBeacons();
    }

    /// <summary>A step from a cell of one block to a cell of another, for straits and canals along their own line.</summary>
    private readonly record struct Exit(int From, int To, MapPoint[]? Channel);

    /// <summary>The way between two points in the water; nothing if land parts them.</summary>
    public Route? Find(MapPoint start, MapPoint goal)
    {
        if (IsClear(start, goal))
            return new Route([start, goal], []);
        var approaches = WaysOut(goal);
        var ways =
            from way in WaysOut(start)
            from approach in approaches
            where _waters[_blocks[way.Cell]] == _waters[_blocks[approach.Cell]]
            select new Route(Taut.Pull([.. way.Line, .. Search(way.Cell, approach.Cell), .. approach.Line.Reverse()], IsClear), []);
        return ways.MinBy(route => route.LengthKm);
    }

    private bool IsClear(MapPoint from, MapPoint to) =>
        !Route.PassesMapEdge(from, to) && !_land.Crosses(from, to, piece => piece.IsCoast);

    /// <summary>The length of a short step in km, counted several times where there is ice.</summary>
    private static float Effort(MapPoint from, MapPoint to) => Globe.RoughKm(from, to) * (IsFrozen(to) ? IceFactor : 1);

    /// <summary>Whether the sea is frozen for most of the year. A warm current keeps it open north of Norway.</summary>
    private static bool IsFrozen(MapPoint point) =>
        Math.Abs(point.Y) > (point.X is > -20 / 360f and < 60 / 360f ? 75 / 180f : 67 / 180f);

    private List<MapPoint> Search(int first, int last)
    {
        var goal = MapGrid.CentreOf(last);
        var goalBlock = _blocks[last];
        var frontier = Frontier<Exit>.At(_blocks[first], new Exit(first, first, null), _exits.Length);
        while (frontier.TryPass(out var block) && block != goalBlock)
        {
            var entryPoint = MapGrid.CentreOf(frontier.StepTo(block).To);
            foreach (var exit in _exits[block])
            {
                var next = _blocks[exit.To];
                var arrival = MapGrid.CentreOf(exit.To);
                var km = frontier.KmTo(block) + Effort(entryPoint, arrival);
                if (km < frontier.KmTo(next))
                    frontier.Reach(next, km, exit, Haste * Math.Max(Globe.RoughKm(arrival, goal), LeastKm(next, goalBlock)));
            }
        }
        return Trace(frontier, first, last);
    }

    private List<MapPoint> Trace(Frontier<Exit> frontier, int first, int last)
    {
        var line = new List<MapPoint> { MapGrid.CentreOf(last) };
        for (var block = _blocks[last]; block != _blocks[first];)
        {
            var exit = frontier.StepTo(block);
            var from = MapGrid.CentreOf(exit.From);
            var to = MapGrid.CentreOf(exit.To);
            line.Add(to);
            if (exit.Channel is { } channel)
                line.AddRange(channel.Reverse());
            else if (Route.PassesMapEdge(from, to))
                line.AddRange([new MapPoint(MathF.CopySign(0.5f, to.X), to.Y), new MapPoint(MathF.CopySign(0.5f, from.X), to.Y)]);
            line.Add(from);
            block = _blocks[exit.From];
        }
        line.Add(MapGrid.CentreOf(first));
        line.Reverse();
        return line;
    }

    /// <summary>The nearest cell of the grid that a ship at this point reaches in a straight line; -1 if there is none.</summary>
    private int CellInSight(MapPoint point) => FirstInSight(point, CellsByDistance(point, HarbourReach));

    private int FirstInSight(MapPoint point, IEnumerable<int> cells) => cells.FirstOrDefault(cell => IsClear(point, MapGrid.CentreOf(cell)), -1);

    private IEnumerable<int> CellsByDistance(MapPoint point, int reach) =>
        CellsAround(point, reach).OrderBy(cell => point.PlaneDistanceSquared(MapGrid.CentreOf(cell)));

    /// <summary>The cells of the sea grid in a square around a point.</summary>
    private IEnumerable<int> CellsAround(MapPoint point, int reach)
    {
        var centre = MapGrid.CellAt(point);
        for (var row = -reach; row <= reach; row++)
        {
            for (var column = -reach; column <= reach; column++)
            {
                var cell = centre + row * MapGrid.Columns + column;
                if (cell >= 0 && cell < MapGrid.CellCount && _blocks[cell] >= 0)
                    yield return cell;
            }
        }
    }
}
