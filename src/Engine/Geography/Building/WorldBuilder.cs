namespace Kestrava.Engine.Geography;

/// <summary>A connected piece of land: its outer ring and the holes in it. Rings are closed without repeating a point.</summary>
public sealed record Polygon(MapPoint[] Outer, IReadOnlyList<MapPoint[]> Holes);

/// <summary>A province as the map's maker draws it.</summary>
public sealed record ProvincePlan
{
    public required string Name { get; init; }

    /// <summary>Its land in full detail. Neighbours must share every point of their common border exactly.</summary>
    public required IReadOnlyList<Polygon> Polygons { get; init; }

    /// <inheritdoc cref="ProvinceShape.Centre"/>
    public required MapPoint Centre { get; init; }

    /// <inheritdoc cref="ProvinceShape.InnerRadius"/>
    public required float InnerRadius { get; init; }

    /// <inheritdoc cref="ProvinceShape.SeaPoint"/>
    public MapPoint? SeaPoint { get; init; }
}

/// <summary>
/// Makes a <see cref="World"/> from plain polygons: finds the shared borders, thins them out for the three levels
/// of detail and works out where ships can go. Used by the map's maker and by tests, never while playing.
/// </summary>
public sealed class WorldBuilder
{
    private readonly List<ProvincePlan> _provinces = [];
    private readonly List<MapPoint[]> _lakes = [];
    private readonly List<MapPoint[]> _channels = [];

    /// <summary>Starts with the empty province 0.</summary>
    public WorldBuilder() =>
        _provinces.Add(new ProvincePlan { Name = "", Polygons = [], Centre = MapPoint.None, InnerRadius = 0 });

    /// <summary>Adds a province and returns its index, which is its place in the order of the calls.</summary>
    public int AddProvince(ProvincePlan province)
    {
        _provinces.Add(province with { Polygons = [.. province.Polygons.OrderByDescending(polygon => Globe.AreaKm2(polygon.Outer))] });
        return _provinces.Count - 1;
    }

    /// <summary>Adds the shore of a lake that lies over the provinces around it.</summary>
    public void AddLake(MapPoint[] shore) => _lakes.Add(Thinning.Levels([.. shore, shore[0]])[(int)Detail.Close][..^1]);

    /// <summary>
    /// Opens a strait or canal that is narrower than a cell of the sea grid. Both ends lie in open water;
    /// between them the line is taken as it is.
    /// </summary>
    public void AddChannel(params MapPoint[] line) => _channels.Add(line);

    public World Build()
    {
        var rings = new List<MapPoint[]>();
        var partOfRing = new List<int>();
        var partCount = 0;
        // The main land of a small province would fold flat if its outline were thinned out like that of a large one.
        var largestTriangles = _provinces
            .SelectMany(province => province.Polygons.Select((polygon, i) => i == 0 ? Globe.AreaKm2(polygon.Outer) / 20 : double.PositiveInfinity))
            .ToArray();
        foreach (var polygon in _provinces.SelectMany(province => province.Polygons))
        {
            foreach (var ring in polygon.Holes.Prepend(polygon.Outer))
            {
                rings.Add(ring);
                partOfRing.Add(partCount);
            }
            partCount++;
        }

        var cut = ArcCutter.Cut(rings);
        var arcs = MakeArcs(cut, partOfRing, largestTriangles);
        var provinces = MakeProvinces(cut, arcs);
        var parts = provinces.SelectMany(province => province.Parts).ToArray();
        return new World(provinces, arcs, _lakes, SeaGridMaker.Make(parts, arcs, _channels));
    }

    private static BorderArc[] MakeArcs(CutRings cut, List<int> partOfRing, double[] largestTriangles)
    {
        var sides = new List<int>[cut.Arcs.Count];
        for (var ring = 0; ring < cut.Rings.Count; ring++)
        {
            foreach (var reference in cut.Rings[ring])
                (sides[BorderArc.IndexOf(reference)] ??= []).Add(partOfRing[ring]);
        }
        // Where rounding has folded a sliver flat, more than two parts touch the same line; the first two keep it.
        return cut.Arcs
            .Select((points, arc) => new BorderArc(sides[arc][0], sides[arc].Count > 1 ? sides[arc][1] : BorderArc.Sea, Thinning.Levels(points, sides[arc].Min(part => largestTriangles[part]))))
            .ToArray();
    }

    private ProvinceShape[] MakeProvinces(CutRings cut, BorderArc[] arcs)
    {
        int nextPart = 0, nextRing = 0;
        return _provinces.Select((plan, index) => new ProvinceShape
        {
            Index = index,
            Name = plan.Name,
            Centre = plan.Centre,
            InnerRadius = plan.InnerRadius,
            SeaPoint = plan.SeaPoint,
            Parts = plan.Polygons.Select(polygon =>
            {
                var rings = cut.Rings.Skip(nextRing).Take(1 + polygon.Holes.Count).ToArray();
                nextRing += rings.Length;
                return new LandPart(nextPart++, index, rings, arcs);
            }).ToArray(),
        }).ToArray();
    }
}
