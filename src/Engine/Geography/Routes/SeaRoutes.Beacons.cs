namespace Kestrava.Engine.Geography;

/// <summary>Knows from a few far places how long ways over water are at least.</summary>
internal sealed partial class SeaRoutes
{
    /// <summary>The effort of the way from each of a few far places to every block.</summary>
    private readonly List<float[]> _beacons = [];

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
}
