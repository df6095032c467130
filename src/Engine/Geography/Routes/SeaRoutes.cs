namespace Kestrava.Engine.Geography;

/// <summary>
/// Finds ways over water. Cells of open sea are joined to squares of up to sixteen cells a side, so that an ocean
/// is crossed in a few steps while coasts keep their detail.
/// </summary>
internal sealed class SeaRoutes
{
    private const int LargestBlock = 16;

    // Ships reach the sea grid from any bay that is not farther than this many cells from it.
    private const int HarbourReach = 2;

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

    /// <summary>The effort of the way from each of a few far places to every block.</summary>
    private readonly List<float[]> _beacons = [];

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
        PlaceBeacons();
    }

    private readonly record struct Square(int Corner, int Size);

    /// <summary>A step from a cell of one block to a cell of another, for straits and canals along their own line.</summary>
    private readonly record struct Exit(int From, int To, MapPoint[]? Channel);

    /// <summary>How the search came into a block: at which distance, through which exit, from which block before.</summary>
    private readonly record struct Entry(float Km, Exit Through, int Before);

    /// <summary>The way between two points in the water; nothing if land parts them.</summary>
    public Route? Find(MapPoint start, MapPoint goal)
    {
        if (IsClear(start, goal))
            return new Route([start, goal], []);
        var first = CellInSight(start);
        var last = CellInSight(goal);
        if (first < 0 || last < 0 || _waters[_blocks[first]] != _waters[_blocks[last]])
            return null;

        var line = new List<MapPoint> { start };
        line.AddRange(Search(first, last));
        line.Add(goal);
        return new Route(Taut.Pull(line, IsClear), []);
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
        var entries = new Dictionary<int, Entry> { [_blocks[first]] = new(0, new Exit(first, first, null), -1) };
        var open = new PriorityQueue<int, float>();
        open.Enqueue(_blocks[first], 0);
        var closed = new HashSet<int>();
        while (open.TryDequeue(out var block, out _) && block != _blocks[last])
        {
            if (!closed.Add(block))
                continue;
            var entry = entries[block];
            var entryPoint = MapGrid.CentreOf(entry.Through.To);
            foreach (var exit in _exits[block])
            {
                var next = _blocks[exit.To];
                var arrival = MapGrid.CentreOf(exit.To);
                var km = entry.Km + Effort(entryPoint, arrival);
                if (entries.TryGetValue(next, out var known) && known.Km <= km)
                    continue;
                entries[next] = new Entry(km, exit, block);
                open.Enqueue(next, km + Haste * Math.Max(Globe.RoughKm(arrival, goal), LeastKm(next, _blocks[last])));
            }
        }
        return Trace(entries, first, last);
    }

    /// <summary>
    /// What the way between two blocks takes at least: they are as far apart as their ways to any beacon differ. Unlike
    /// the straight distance this knows of continents, so that the search does not run into every bay on their coast.
    /// </summary>
    private float LeastKm(int from, int to)
    {
        float least = 0;
        foreach (var ways in _beacons)
            least = Math.Max(least, Math.Abs(ways[from] - ways[to]));
        return least;
    }

    private void PlaceBeacons()
    {
        const int Beacons = 10;
        // Each new beacon goes where the others are farthest, beginning anywhere in the ocean.
        var ocean = _waters.CountBy(water => water).MaxBy(water => water.Value).Key;
        var nearest = MeasureWays(Array.IndexOf(_waters, ocean));
        while (_beacons.Count < Beacons)
        {
            var farthest = 0;
            for (var block = 0; block < nearest.Length; block++)
            {
                if (_waters[block] == ocean && nearest[block] > nearest[farthest])
                    farthest = block;
            }
            var ways = MeasureWays(farthest);
            _beacons.Add(ways);
            nearest = [.. nearest.Zip(ways, Math.Min)];
        }
    }

    /// <summary>The effort of the way from one block to all that can be reached; 0 for the others.</summary>
    private float[] MeasureWays(int start)
    {
        var km = new float[_exits.Length];
        Array.Fill(km, float.PositiveInfinity);
        var arrivals = new MapPoint[_exits.Length];
        arrivals[start] = MapGrid.CentreOf(Array.IndexOf(_blocks, start));
        km[start] = 0;
        var open = new PriorityQueue<int, float>();
        open.Enqueue(start, 0);
        while (open.TryDequeue(out var block, out var reached))
        {
            if (reached > km[block])
                continue;
            foreach (var exit in _exits[block])
            {
                var next = _blocks[exit.To];
                var arrival = MapGrid.CentreOf(exit.To);
                var total = reached + Effort(arrivals[block], arrival);
                if (total >= km[next])
                    continue;
                km[next] = total;
                arrivals[next] = arrival;
                open.Enqueue(next, total);
            }
        }
        return [.. km.Select(way => float.IsFinite(way) ? way : 0)];
    }

    private List<MapPoint> Trace(Dictionary<int, Entry> entries, int first, int last)
    {
        var line = new List<MapPoint> { MapGrid.CentreOf(last) };
        for (var entry = entries[_blocks[last]]; entry.Before >= 0; entry = entries[entry.Before])
        {
            var from = MapGrid.CentreOf(entry.Through.From);
            var to = MapGrid.CentreOf(entry.Through.To);
            line.Add(to);
            if (entry.Through.Channel is { } channel)
                line.AddRange(channel.Reverse());
            else if (Route.PassesMapEdge(from, to))
                line.AddRange([new MapPoint(MathF.CopySign(0.5f, to.X), to.Y), new MapPoint(MathF.CopySign(0.5f, from.X), to.Y)]);
            line.Add(from);
        }
        line.Add(MapGrid.CentreOf(first));
        line.Reverse();
        return line;
    }

    /// <summary>Cuts the sea into the largest squares that are free of coast; near land the cells stay single.</summary>
    private List<Square> JoinOpenSea()
    {
        var squares = new List<Square>();
        for (var row = 0; row < MapGrid.Rows; row += LargestBlock)
        {
            for (var column = 0; column < MapGrid.Columns; column += LargestBlock)
                Join(new Square(row * MapGrid.Columns + column, LargestBlock), squares);
        }
        return squares;
    }

    private void Join(Square square, List<Square> squares)
    {
        var (corner, size) = square;
        if (size == 1 ? _sea.Links[corner] != 0 : IsOpenSea(square))
        {
            for (var row = 0; row < size; row++)
                Array.Fill(_blocks, squares.Count, corner + row * MapGrid.Columns, size);
            squares.Add(square);
        }
        else if (size > 1)
        {
            var half = size / 2;
            Join(new Square(corner, half), squares);
            Join(new Square(corner + half, half), squares);
            Join(new Square(corner + half * MapGrid.Columns, half), squares);
            Join(new Square(corner + half * MapGrid.Columns + half, half), squares);
        }
    }

    private bool IsOpenSea(Square square)
    {
        for (var row = 0; row < square.Size; row++)
        {
            for (var column = 0; column < square.Size; column++)
            {
                var cell = square.Corner + row * MapGrid.Columns + column;
                if (_sea.Links[cell] == 0 || _land.HasBorder(cell))
                    return false;
            }
        }
        return true;
    }

    /// <summary>One step into each neighbouring block, from the middle of the edge they share.</summary>
    private Exit[] FindExits(int block, Square square, List<Exit> steps)
    {
        steps.Clear();
        for (var row = 0; row < square.Size; row++)
        {
            // Only cells along the edge have neighbours outside.
            var stride = row == 0 || row == square.Size - 1 ? 1 : square.Size - 1;
            for (var column = 0; column < square.Size; column += stride)
                AddSteps(block, square.Corner + row * MapGrid.Columns + column, steps);
        }

        // This runs for each of tens of thousands of blocks while the game loads, so it sorts plain numbers.
        Span<long> order = stackalloc long[steps.Count];
        for (var i = 0; i < order.Length; i++)
            order[i] = ((long)_blocks[steps[i].To] << 32) + i;
        order.Sort();
        var exits = new List<Exit>(order.Length);
        for (int first = 0, next = 1; first < order.Length; next++)
        {
            if (next < order.Length && order[next] >> 32 == order[first] >> 32)
                continue;
            exits.Add(steps[(int)order[(first + next) / 2]]);
            first = next;
        }
        return [.. exits];
    }

    private void AddSteps(int block, int cell, List<Exit> steps)
    {
        for (var direction = 0; direction < MapGrid.Directions.Count; direction++)
        {
            if ((_sea.Links[cell] & (1 << direction)) == 0)
                continue;
            var other = MapGrid.Neighbour(cell, direction);
            if (_blocks[other] != block)
                steps.Add(new Exit(cell, other, null));
        }
    }

    private IEnumerable<Exit> BothWays(MapPoint[] line)
    {
        var from = CellInSight(line[0]);
        var to = CellInSight(line[^1]);
        if (from < 0 || to < 0)
            yield break;
        yield return new Exit(from, to, line);
        yield return new Exit(to, from, [.. line.Reverse()]);
    }

    /// <summary>The nearest cell of the grid that a ship at this point reaches in a straight line; -1 if there is none.</summary>
    private int CellInSight(MapPoint point)
    {
        var nearest = -1;
        foreach (var cell in CellsAround(point, HarbourReach))
        {
            var place = MapGrid.CentreOf(cell);
            if ((nearest < 0 || point.PlaneDistanceSquared(place) < point.PlaneDistanceSquared(MapGrid.CentreOf(nearest))) && IsClear(point, place))
                nearest = cell;
        }
        return nearest;
    }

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
