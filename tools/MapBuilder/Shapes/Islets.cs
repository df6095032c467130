using NetTopologySuite.Geometries;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>Leaves out islands that nobody would see on the map, but which each map has to load and draw.</summary>
public static class Islets
{
    private const double SmallestKm2 = 10;

    /// <summary>In a province of small islands they count for more.</summary>
    private const double SmallestShare = 0.01;

    public static List<Province> LeaveOut(IReadOnlyList<Province> provinces)
    {
        var parts = provinces.Select(province => PartsOf(province.Land)).ToList();
        var borders = new CommonBorders([.. parts.SelectMany(lands => lands)]);
        var next = 0;
        return [.. provinces.Select((province, i) =>
        {
            var smallest = Math.Min(SmallestKm2, Plane.AreaKm2(province.Land) * SmallestShare);
            // What has a neighbour is no island: without it there would be a hole.
            var kept = parts[i].Where(part => borders.Of(next++).Count > 0 || Plane.AreaKm2(part) >= smallest).ToArray();
            return province with { Land = Plane.Factory.CreateMultiPolygon(kept) };
        })];
    }

    private static List<Polygon> PartsOf(Geometry land) =>
        [.. Enumerable.Range(0, land.NumGeometries).Select(land.GetGeometryN).Cast<Polygon>()];
}
