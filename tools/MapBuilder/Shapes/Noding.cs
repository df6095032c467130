using NetTopologySuite.Geometries;
using NetTopologySuite.Operation.OverlayNG;
using NetTopologySuite.Operation.Polygonize;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>
/// Makes one net of all coasts, borders and cuts, in which every meeting point belongs to every line through it.
/// Were each district cut by itself, its neighbours would lack the ends of the cuts and with them the common border.
/// </summary>
public static class Noding
{
    /// <summary>The faces of the net. No other step takes as long.</summary>
    public static List<Polygon> FindFaces(IReadOnlyList<Geometry> districts, IEnumerable<LineString> cuts)
    {
        var lines = OutlinesOf(districts).Concat(cuts).ToArray();
        var net = UnaryUnionNG.Union((Geometry)Plane.Factory.CreateMultiLineString(lines), Plane.Precision);
        var polygonizer = new Polygonizer();
        polygonizer.Add(net);
        return [.. polygonizer.GetPolygons().Cast<Polygon>()];
    }

    /// <summary>Every coast and border once, in lines as long as possible.</summary>
    private static IEnumerable<LineString> OutlinesOf(IReadOnlyList<Geometry> districts)
    {
        var seen = new HashSet<Segment>();
        foreach (var ring in districts.SelectMany(Segment.RingsOf))
        {
            var line = new List<Coordinate>();
            for (var i = 1; i < ring.Length; i++)
            {
                if (seen.Add(new Segment(ring[i - 1], ring[i])))
                {
                    if (line.Count == 0)
                        line.Add(ring[i - 1]);
                    line.Add(ring[i]);
                }
                else if (line.Count > 0)
                {
                    yield return Plane.Factory.CreateLineString([.. line]);
                    line.Clear();
                }
            }
            if (line.Count > 0)
                yield return Plane.Factory.CreateLineString([.. line]);
        }
    }
}
