using System.Runtime.CompilerServices;

namespace Kestrava.Engine.Geography;

/// <summary>Measures on the round world behind the flat map.</summary>
public static class Globe
{
    public const double RadiusKm = 6371.0088;

    /// <summary>Km along a meridian for one unit of y.</summary>
    public const double KmPerY = Math.PI * RadiusKm;

    /// <summary>Km along the equator for one unit of x.</summary>
    public const double KmPerX = 2 * Math.PI * RadiusKm;

    public static float DistanceKm(MapPoint from, MapPoint to)
    {
        var halfY = Math.Sin((to.Y - from.Y) * Math.PI / 2);
        var halfX = Math.Sin((to.X - from.X) * Math.PI);
        var root = halfY * halfY + ShrinkAt(from.Y) * ShrinkAt(to.Y) * halfX * halfX;
        return (float)(2 * RadiusKm * Math.Asin(Math.Min(1, Math.Sqrt(root))));
    }

    /// <summary>
    /// About the length of the line that is straight on the map, over the map's edge if that is shorter. Quick
    /// enough for comparing thousands of ways.
    /// </summary>
    public static float RoughKm(MapPoint from, MapPoint to)
    {
        var x = Math.Abs(to.X - from.X);
        x = Math.Min(x, 1 - x) * (float)KmPerX * MathF.Cos((from.Y + to.Y) * (MathF.PI / 2));
        var y = (to.Y - from.Y) * (float)KmPerY;
        return MathF.Sqrt(x * x + y * y);
    }

    /// <summary>Whether <see cref="RoughKm"/> is no more than that. The height is cheap to compare and rules out nearly everything.</summary>
    public static bool IsRoughlyWithin(MapPoint from, MapPoint to, float km) =>
        Math.Abs(to.Y - from.Y) * (float)KmPerY <= km && RoughKm(from, to) <= km;

    /// <summary>How much shorter a unit of x is at this height than at the equator.</summary>
    public static double ShrinkAt(double y) => Math.Cos(y * Math.PI);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static double AreaKm2(ReadOnlySpan<MapPoint> ring)
    {
        double area = 0;
        for (var i = 1; i < ring.Length - 1; i++)
            area += SignedTriangleKm2(ring[0], ring[i], ring[i + 1]);
        return Math.Abs(area);
    }

    /// <summary>Above 0 if the corners follow each other against the clock.</summary>
    internal static double SignedTriangleKm2(MapPoint a, MapPoint b, MapPoint c)
    {
        var cross = ((double)b.X - a.X) * ((double)c.Y - a.Y) - ((double)c.X - a.X) * ((double)b.Y - a.Y);
        return cross / 2 * KmPerX * KmPerY * ShrinkAt(b.Y);
    }
}
