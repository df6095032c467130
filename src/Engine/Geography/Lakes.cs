namespace Kestrava.Engine.Geography;

/// <summary>The great lakes. They lie over the provinces around them, and routes over land lead round them.</summary>
internal sealed class Lakes(IReadOnlyList<MapPoint[]> shores)
{
    private readonly (MapBox Box, MapPoint[] Shore)[] _lakes = [.. shores.Select(shore => (MapBox.Around(shore), shore))];

    public bool Cover(MapPoint point)
    {
        foreach (var (box, shore) in _lakes)
        {
            if (box.Contains(point) && Segments.IsInside(shore, point))
                return true;
        }
        return false;
    }

    /// <summary>Replaces what runs through a lake by the shorter way along its shore.</summary>
    public List<MapPoint> GoRound(List<MapPoint> line)
    {
        var box = MapBox.Around(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(line));
        foreach (var lake in _lakes)
        {
            if (lake.Box.Overlaps(box))
                line = GoRound(line, lake.Shore);
        }
        return line;
    }

    private static List<MapPoint> GoRound(List<MapPoint> line, MapPoint[] shore)
    {
        var crossings = FindCrossings(line, shore);
        // One crossing alone means that the line begins or ends in the lake.
        if (crossings.Count < 2)
            return line;
        var (enters, first) = crossings[0];
        var (leaves, last) = crossings[^1];
        var along = AlongShore(shore, first, last);

        bool IsDry(MapPoint from, MapPoint to) =>
            !Segments.IsInside(shore, from.Towards(to, 0.5f)) && FindCrossings([from.Towards(to, 0.001f), to.Towards(from, 0.001f)], shore).Count == 0;
        return [.. line[..enters], .. Taut.Pull([line[enters], .. along, line[leaves + 1]], IsDry), .. line[(leaves + 2)..]];
    }

    /// <summary>Where the line meets the shore, in the order of the line: the step of the line and that of the shore.</summary>
    private static List<(int Step, int Shore)> FindCrossings(List<MapPoint> line, MapPoint[] shore)
    {
        var crossings = new List<(int Step, int Shore)>();
        for (var step = 0; step + 1 < line.Count; step++)
        {
            var from = line[step];
            var to = line[step + 1];
            var met = new List<int>();
            for (var i = 0; i < shore.Length; i++)
            {
                if (Segments.Cross(from, to, shore[i], shore[(i + 1) % shore.Length]))
                    met.Add(i);
            }
            crossings.AddRange(met.OrderBy(i => shore[i].PlaneDistanceSquared(from)).Select(i => (step, i)));
        }
        return crossings;
    }

    private static List<MapPoint> AlongShore(MapPoint[] shore, int first, int last)
    {
        var forward = new List<MapPoint>();
        for (var i = first; i != last; i = (i + 1) % shore.Length)
            forward.Add(shore[(i + 1) % shore.Length]);
        var backward = new List<MapPoint>();
        for (var i = first; i != last; i = (i + shore.Length - 1) % shore.Length)
            backward.Add(shore[i]);
        return Length(forward) <= Length(backward) ? forward : backward;
    }

    private static float Length(List<MapPoint> line)
    {
        float length = 0;
        for (var i = 1; i < line.Count; i++)
            length += line[i - 1].PlaneDistance(line[i]);
        return length;
    }
}
