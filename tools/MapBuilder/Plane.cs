using Kestrava.Engine.Geography;
using NetTopologySuite.Geometries;
using Polygon = NetTopologySuite.Geometries.Polygon;

namespace Kestrava.MapBuilder;

/// <summary>
/// The game's plane (x = longitude / 360, y = latitude / 180) for exact geometry. Every coordinate is a whole number
/// of the world file's steps from the start, so nothing moves when the file is written.
/// </summary>
public static class Plane
{
    private const double StepsPerUnit = 1e7;

    public static PrecisionModel Precision { get; } = new(StepsPerUnit);

    public static GeometryFactory Factory { get; } = new(Precision);

    public static Coordinate At(double longitude, double latitude) => Rounded(longitude / 360, latitude / 180);

    public static Coordinate Rounded(double x, double y) => new(Precision.MakePrecise(x), Precision.MakePrecise(y));

    /// <summary>One number for a place, the same for every line through it.</summary>
    public static long Key(Coordinate place) =>
        ((long)Math.Round(place.X * StepsPerUnit) << 32) ^ (uint)(int)Math.Round(place.Y * StepsPerUnit);

    public static MapPoint ToMap(Coordinate place) => new((float)place.X, (float)place.Y);

    public static double Km(Coordinate from, Coordinate to) => Globe.DistanceKm(ToMap(from), ToMap(to));

    public static double AreaKm2(Geometry geometry)
    {
        double area = 0;
        for (var i = 0; i < geometry.NumGeometries; i++)
        {
            if (geometry.GetGeometryN(i) is Polygon polygon)
                area += RingKm2(polygon.ExteriorRing) - polygon.InteriorRings.Sum(RingKm2);
        }
        return area;
    }

    /// <summary>Longitude and the sine of the latitude span a plane on which areas are true.</summary>
    private static double RingKm2(LineString ring)
    {
        double sum = 0;
        var points = ring.Coordinates;
        for (var i = 1; i < points.Length; i++)
            sum += (points[i].X - points[i - 1].X) * (Math.Sin(points[i].Y * Math.PI) + Math.Sin(points[i - 1].Y * Math.PI));
        return Math.Abs(sum) * Math.PI * Globe.RadiusKm * Globe.RadiusKm;
    }
}
