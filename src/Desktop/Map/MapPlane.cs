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

    /// <summary>How high 180 degrees would be drawn if all of them lay at the equator.</summary>
    public const float HeightAtEquator = Width / 2;

    private const int NorthernEnd = 84;
    private const int SouthernEnd = -58;

    // 1 would be a sailors' chart.
    private const double Stretch = 0.9;
    private const double UnitsPerRadian = Width / (2 * Math.PI);

    /// <summary>All that there is to see.</summary>
    public static SKRect World { get; } = From(new MapBox(-0.5f, SouthernEnd / 180f, 0.5f, NorthernEnd / 180f));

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

    /// <summary>Moves a view so that it shows no more beyond the ends of the world than it must, and onto whole pixels.</summary>
    public static MapView Keep(MapView view)
    {
        var x = KeepWithin(view.Centre.X, World.Left, World.Right, view.Width / view.Scale);
        var y = KeepWithin(view.Centre.Y, World.Top, World.Bottom, view.Height / view.Scale);
        // Else the land, which is drawn in whole pixels, would tremble under armies that are not.
        return view with { Centre = new SKPoint(MathF.Round(x * view.Scale) / view.Scale, MathF.Round(y * view.Scale) / view.Scale) };
    }

    private static float KeepWithin(float centre, float start, float end, float length) =>
        length >= end - start ? (start + end) / 2 : Math.Clamp(centre, start + length / 2, end - length / 2);
}
