namespace Kestrava.Engine.Geography;

/// <summary>Tests on straight lines of the plane.</summary>
internal static class Segments
{
    /// <summary>Whether the two lines cross; lines that only touch at an end count as apart.</summary>
    public static bool Cross(MapPoint a, MapPoint b, MapPoint c, MapPoint d) =>
        Side(a, b, c) * Side(a, b, d) < 0 && Side(c, d, a) * Side(c, d, b) < 0;

    /// <summary>Above 0 if the point lies left of the line, below 0 if right of it.</summary>
    public static double Side(MapPoint from, MapPoint to, MapPoint point) =>
        ((double)to.X - from.X) * ((double)point.Y - from.Y) - ((double)to.Y - from.Y) * ((double)point.X - from.X);
}
