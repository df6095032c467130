/*
 * Builds the game's world from provinces, names and lakes, and does so twice. Harbours can only
 * search for sea routes in a finished world, so the first build has no sea points and serves that
 * search alone. The second repeats it from the same plans with the harbours filled in.
 */
using Kestrava.Engine.Geography;
using NetTopologySuite.Algorithm.Construct;
using NetTopologySuite.Geometries;
using Polygon = NetTopologySuite.Geometries.Polygon;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>Turns the numbered provinces into the world that the game reads.</summary>
public static class WorldMaker
{
    /// <summary>Room for the points that the thinning of borders leaves out.</summary>
    private const double SafeShare = 0.95;

    public static World Make(IReadOnlyList<Province> provinces, IReadOnlyList<string> names, IReadOnlyList<Polygon> lakes)
    {
        // Ordering must be kept in spite of the parallel run: plan i takes name i and is looked up
        // as province i + 1 when harbours are sought.
        var plans = provinces.AsParallel().AsOrdered().Select((province, i) => Plan(province, names[i], lakes)).ToList();
        var harbours = new Harbours(Build(plans, lakes));
        return Build([.. plans.Select((plan, i) => plan with { SeaPoint = harbours.Find(i + 1) })], lakes);
    }

    private static World Build(IReadOnlyList<ProvincePlan> plans, IReadOnlyList<Polygon> lakes)
    {
        var builder = new WorldBuilder();
        foreach (var plan in plans)
            builder.AddProvince(plan);
        foreach (var lake in lakes)
            builder.AddLake(ToPoints(lake.ExteriorRing));
        foreach (var channel in SeaChannels.All)
            builder.AddChannel(channel);
        return builder.Build();
    }

    private static ProvincePlan Plan(Province province, string name, IReadOnlyList<Polygon> lakes)
    {
        var parts = Enumerable.Range(0, province.Land.NumGeometries).Select(province.Land.GetGeometryN).Cast<Polygon>().ToList();
        // Only the largest part is searched for the centre, so it cannot land on a small island or
        // between two parts.
        var (centre, radius) = FindRoom(parts.MaxBy(Plane.AreaKm2)!, lakes);
        return new ProvincePlan
        {
            Name = name,
            Polygons = [.. parts.Select(part => new Engine.Geography.Polygon(ToPoints(part.ExteriorRing), [.. part.InteriorRings.Select(ToPoints)]))],
            Centre = Plane.ToMap(centre),
            InnerRadius = (float)(radius * SafeShare),
        };
    }

    /// <summary>The largest circle on dry land.</summary>
    private static (Coordinate Centre, double Radius) FindRoom(Polygon land, IEnumerable<Polygon> lakes)
    {
        // Lakes are cut out first, to keep the centre off the water. Should they cover the land
        // completely, the land itself is used, as an empty shape has no circle. The tolerance
        // grows with size: an area of 40,000 square units gives 200 / 200 = 1 unit.
        var dry = lakes.Where(lake => lake.EnvelopeInternal.Intersects(land.EnvelopeInternal)).Aggregate((Geometry)land, (left, lake) => left.Difference(lake));
        var circle = new MaximumInscribedCircle(dry.IsEmpty ? land : dry, Math.Sqrt(land.Area) / 200);
        return (circle.GetCenter().Coordinate, circle.GetRadiusLine().Length);
    }

    /// <summary>
    /// Rings here repeat their first point at the end, and the last is dropped: a square has five
    /// coordinates but yields four points.
    /// </summary>
    private static MapPoint[] ToPoints(LineString ring) => [.. ring.Coordinates.SkipLast(1).Select(Plane.ToMap)];
}
