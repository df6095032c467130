namespace Kestrava.Engine.Geography;

/// <summary>
/// A way over the map. Where it passes the map's left or right end, two points follow each other that are the
/// same place on the globe: the step between them has no length and is not to be drawn.
/// </summary>
/// <param name="Points">From the start to the goal, both included.</param>
/// <param name="Provinces">The provinces on the way, in order, each once in a row.</param>
public sealed record Route(IReadOnlyList<MapPoint> Points, IReadOnlyList<int> Provinces)
{
    public float LengthKm { get; } = Measure(Points);

    /// <param name="provinces">The provinces in order; those that follow themselves count once.</param>
    internal static Route Through(IEnumerable<int> provinces, IReadOnlyList<MapPoint> points)
    {
        var passed = new List<int>();
        foreach (var province in provinces)
        {
            if (passed.Count == 0 || passed[^1] != province)
                passed.Add(province);
        }
        return new Route(points, passed);
    }

    /// <summary>Whether the line between two points would run across the whole map instead of over its edge.</summary>
    public static bool PassesMapEdge(MapPoint from, MapPoint to) => Math.Abs(from.X - to.X) > 0.5f;

    private static float Measure(IReadOnlyList<MapPoint> points)
    {
        double length = 0;
        for (var i = 1; i < points.Count; i++)
            length += points[i - 1].KmTo(points[i]);
        return (float)length;
    }
}
