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

    /// <summary>
    /// Replaces what runs through a lake by the shorter way along its shore, cutting its corners where
    /// <paramref name="isLand"/> allows a straight line.
    /// </summary>
    public List<MapPoint> GoRound(List<MapPoint> line, Func<MapPoint, MapPoint, bool> isLand)
    {
        var box = MapBox.Around(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(line));
        foreach (var lake in _lakes)
        {
            if (lake.Box.Overlaps(box))
                line = GoRound(line, lake.Shore, isLand);
        }
        return line;
    }

    private static List<MapPoint> GoRound(List<MapPoint> line, MapPoint[] shore, Func<MapPoint, MapPoint, bool> isLand)
    {
        var crossings = FindCrossings(line, shore);
        // One crossing alone means that the line begins or ends in the lake.
        if (crossings.Count < 2)
            return line;
        var first = crossings[0];
        var last = crossings[^1];

        bool IsDry(MapPoint from, MapPoint to) =>
            isLand(from, to) && !Segments.IsInside(shore, from.Towards(to, 0.5f)) && FindCrossings([from.Towards(to, 0.001f), to.Towards(from, 0.001f)], shore).Count == 0;
        List<MapPoint> detour = [line[first.Step], first.Point, .. AlongShore(shore, first.Shore, last.Shore), last.Point, line[last.Step + 1]];
        return [.. line[..first.Step], .. Taut.Pull(detour, IsDry), .. line[(last.Step + 2)..]];
    }

    /// <summary>Where the line meets the shore, in the order of the line.</summary>
    private static List<Crossing> FindCrossings(List<MapPoint> line, MapPoint[] shore)
    {
        var crossings = new List<Crossing>();
        for (var step = 0; step + 1 < line.Count; step++)
        {
            var from = line[step];
            if (Route.PassesMapEdge(from, line[step + 1]))
                continue;
            var met = new List<Crossing>();
            for (var i = 0; i < shore.Length; i++)
            {
                var next = shore[(i + 1) % shore.Length];
                if (Segments.Cross(from, line[step + 1], shore[i], next))
                    met.Add(new Crossing(step, i, Segments.CrossingPoint(from, line[step + 1], shore[i], next)));
            }
            crossings.AddRange(met.OrderBy(crossing => crossing.Point.PlaneDistanceSquared(from)));
        }
        return crossings;
    }

    /// <summary>The corners of the shore between two of its sides, the shorter way round.</summary>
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

    /// <summary>A meeting of a way with a shore: the step of the way, the side of the shore, and the place.</summary>
    private readonly record struct Crossing(int Step, int Shore, MapPoint Point);
}
