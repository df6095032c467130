using Kestrava.Engine.Geography;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// The plane the map is drawn on. East and west stay linear; north and south are stretched away from the equator,
/// a little less than sailors' charts do, so that countries keep their shape and Greenland does not dwarf Africa.
/// </summary>
internal static class MapPlane
{
    /// <summary>
    /// How wide the world is drawn. Skia takes anything below 1/4000 for nothing, so the unit must not be the world.
    /// </summary>
    public const float Width = 16384;

    // 1 would be a sailors' chart.
    private const double Stretch = 0.9;
    private const double UnitsPerRadian = Width / (2 * Math.PI);

    public static SKPoint From(MapPoint point)
    {
        var latitude = point.Y * Math.PI;
        var y = Math.Log(Math.Tan(Math.PI / 4 + latitude * Stretch / 2)) / Stretch;
        return new SKPoint(point.X * Width, (float)(-y * UnitsPerRadian));
    }

    public static MapPoint ToMap(SKPoint point)
    {
        var y = -point.Y / UnitsPerRadian * Stretch;
        var latitude = (Math.Atan(Math.Exp(y)) - Math.PI / 4) * 2 / Stretch;
        return new MapPoint(point.X / Width, (float)(latitude / Math.PI));
    }

    public static SKPoint[] From(ReadOnlySpan<MapPoint> line)
    {
        var points = new SKPoint[line.Length];
        for (var i = 0; i < points.Length; i++)
            points[i] = From(line[i]);
        return points;
    }

    public static SKRect From(MapBox box)
    {
        var topLeft = From(new MapPoint(box.Left, box.Top));
        var bottomRight = From(new MapPoint(box.Right, box.Bottom));
        return new SKRect(topLeft.X, topLeft.Y, bottomRight.X, bottomRight.Y);
    }
}
