namespace Kestrava.Engine.Geography;

/// <summary>Tests on straight lines of the plane.</summary>
internal static class Segments
{
    /// <summary>
    /// Whether two lines cross. A line that runs exactly through the common end of two others crosses one of
    /// them, never both and never none.
    /// </summary>
    public static bool Cross(MapPoint a, MapPoint b, MapPoint c, MapPoint d) =>
        IsLeft(a, b, c) != IsLeft(a, b, d) && IsLeft(c, d, a) != IsLeft(c, d, b);

    /// <summary>Where two lines that cross do so.</summary>
    public static MapPoint CrossingPoint(MapPoint a, MapPoint b, MapPoint c, MapPoint d)
    {
        var fromC = Offset(c, d, a);
        var share = fromC / (fromC - Offset(c, d, b));
        return a.Towards(b, (float)share);
    }

    /// <summary>The point of a short line that lies nearest on the globe.</summary>
    public static MapPoint Nearest(MapPoint from, MapPoint to, MapPoint point)
    {
        // A unit of x is twice as long as one of y at the equator, and shorter towards the poles.
        var width = 2 * (float)Globe.ShrinkAt(point.Y);
        var (x, y) = ((to.X - from.X) * width, to.Y - from.Y);
        var length = x * x + y * y;
        var share = length == 0 ? 0 : ((point.X - from.X) * width * x + (point.Y - from.Y) * y) / length;
        return from.Towards(to, Math.Clamp(share, 0, 1));
    }

    public static bool IsInside(ReadOnlySpan<MapPoint> ring, MapPoint point)
    {
        var inside = false;
        var from = ring[^1];
        foreach (var to in ring)
        {
            if (from.Y > point.Y != to.Y > point.Y && IsLeft(from, to, point) == to.Y > from.Y)
                inside = !inside;
            from = to;
        }
        return inside;
    }

    private static bool IsLeft(MapPoint from, MapPoint to, MapPoint point) => Offset(from, to, point) > 0;

    /// <summary>
    /// Grows with the distance from the line, above 0 on its left. Points are 32-bit, so this is exact enough in
    /// 64 bits to never give a wrong side.
    /// </summary>
    private static double Offset(MapPoint from, MapPoint to, MapPoint point) =>
        ((double)to.X - from.X) * ((double)point.Y - from.Y) - ((double)to.Y - from.Y) * ((double)point.X - from.X);
}
