using NetTopologySuite.Geometries;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>A straight piece of a border, the same from whichever side it is seen.</summary>
public readonly record struct Segment
{
    private readonly long _low;
    private readonly long _high;

    public Segment(Coordinate from, Coordinate to)
    {
        var (a, b) = (Plane.Key(from), Plane.Key(to));
        (_low, _high) = a < b ? (a, b) : (b, a);
    }

    /// <summary>All rings of an area, the outer ones and the holes.</summary>
    public static IEnumerable<Coordinate[]> RingsOf(Geometry area) =>
        Enumerable.Range(0, area.NumGeometries)
            .Select(area.GetGeometryN)
            .OfType<Polygon>()
            .SelectMany(polygon => polygon.InteriorRings.Prepend(polygon.ExteriorRing))
            .Select(ring => ring.Coordinates);
}
