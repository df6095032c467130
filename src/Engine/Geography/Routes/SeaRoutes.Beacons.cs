namespace Kestrava.Engine.Geography;

/// <summary>Knows from a few far places how long ways over water are at least.</summary>
internal sealed partial class SeaRoutes
{
    private const int Beacons = 10;

    /// <summary>For each block the effort of the way from each of a few far places.</summary>
    private readonly float[] _beacons;

    /// <summary>
    /// What the way between two blocks takes at least: they are as far apart as their ways to any beacon differ. Unlike
    /// the straight distance this knows of continents, so that the search does not run into every bay on their coast.
    /// </summary>
    private float LeastKm(int from, int to)
    {
        var fromBeacons = _beacons.AsSpan(from * Beacons, Beacons);
        var toBeacons = _beacons.AsSpan(to * Beacons, Beacons);
        float least = 0;
        for (var i = 0; i < Beacons; i++)
            least = Math.Max(least, Math.Abs(fromBeacons[i] - toBeacons[i]));
        return least;
    }

    private float[] PlaceBeacons()
    {
        var beacons = new float[_exits.Length * Beacons];
        // Each new beacon goes where the others are farthest, beginning anywhere in the ocean.
        var ocean = _waters.CountBy(water => water).MaxBy(water => water.Value).Key;
        var nearest = MeasureWays(Array.IndexOf(_waters, ocean));
        for (var beacon = 0; beacon < Beacons; beacon++)
        {
            var farthest = 0;
            for (var block = 0; block < nearest.Length; block++)
            {
                if (_waters[block] == ocean && nearest[block] > nearest[farthest])
                    farthest = block;
            }
            var ways = MeasureWays(farthest);
            for (var block = 0; block < ways.Length; block++)
                beacons[block * Beacons + beacon] = ways[block];
            nearest = [.. nearest.Zip(ways, Math.Min)];
        }
        return beacons;
    }

    /// <summary>The effort of the way from one block to all that can be reached; 0 for the others.</summary>
    private float[] MeasureWays(int start)
    {
        var cell = Array.IndexOf(_blocks, start);
        var frontier = Frontier<Exit>.At(start, new Exit(cell, cell, null), _exits.Length);
        while (frontier.TryPass(out var block))
        {
            var entryPoint = MapGrid.CentreOf(frontier.StepTo(block).To);
            foreach (var exit in _exits[block])
            {
                var km = frontier.KmTo(block) + Effort(entryPoint, MapGrid.CentreOf(exit.To));
                if (km < frontier.KmTo(_blocks[exit.To]))
                    frontier.Reach(_blocks[exit.To], km, exit, 0);
            }
        }
        return [.. Enumerable.Range(0, _exits.Length).Select(frontier.KmTo).Select(km => float.IsFinite(km) ? km : 0)];
    }
}
