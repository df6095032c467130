namespace Kestrava.Engine.Geography;

/// <summary>
/// The shapes of the whole world: loaded once, never changed, readable from any thread. The index of a province
/// is its position, for ever; province 0 is an empty entry that stands for "none".
/// </summary>
public sealed class World
{
    // Armies and clicks may lie just off the coast; about 150 km at the equator.
    private const float ShoreReach = 0.004f;

    // How far apart the places are at which a straight line is looked up.
    private const float KmBetweenLooks = 10;

    private readonly LandIndex _land;
    private readonly Lakes _lakes;
    private readonly Lazy<LandRoutes> _landRoutes;
    private readonly Lazy<SeaRoutes> _seaRoutes;
    private readonly Lazy<NarrowSeas> _narrowSeas;

    public World(
        IReadOnlyList<ProvinceShape> provinces,
        IReadOnlyList<BorderArc> arcs,
        IReadOnlyList<MapPoint[]> lakes,
        SeaGrid sea,
        IReadOnlyList<Crossing>? crossings = null)
    {
        Crossings = crossings ?? [];
        Provinces = provinces;
        Parts = provinces.SelectMany(province => province.Parts).OrderBy(part => part.Index).ToArray();
        Arcs = arcs;
        Lakes = lakes;
        Sea = sea;
        foreach (var arc in arcs)
            arc.SetProvinces(ProvinceOf(arc.PartA), ProvinceOf(arc.PartB));
        var edgeBorders = EdgeBorder.FindAll(arcs);
        foreach (var province in provinces)
        {
            province.Box = province.Parts.Aggregate(MapBox.Empty, (box, part) => box.Add(part.Box));
            province.AreaKm2 = (float)province.Parts.Sum(part => Globe.AreaKm2(part.Rings(Detail.Close)[0]));
            province.Neighbours = FindNeighbours(province, edgeBorders);
        }
        _land = new LandIndex(Parts, arcs);
        _lakes = new Lakes(lakes);
        _landRoutes = new Lazy<LandRoutes>(() => new LandRoutes(this, edgeBorders, _land, _lakes));
        _seaRoutes = new Lazy<SeaRoutes>(() => new SeaRoutes(sea, _land));
        _narrowSeas = new Lazy<NarrowSeas>(() => new NarrowSeas(this, _land));
        // The first picture of the map does not need the ways, so it does not wait for them.
        Task.Run(() => (_landRoutes.Value, _seaRoutes.Value, _narrowSeas.Value));
    }

    /// <summary>The world of the game, read at the first use.</summary>
    /// <exception cref="WorldFileException">Its file is missing or damaged.</exception>
    public static World Shared => WorldFile.Shipped.GetAwaiter().GetResult();

    public IReadOnlyList<ProvinceShape> Provinces { get; }

    /// <summary>The connected pieces of all provinces.</summary>
    public IReadOnlyList<LandPart> Parts { get; }

    public IReadOnlyList<BorderArc> Arcs { get; }

    /// <summary>The shores of the great lakes, which lie over the provinces around them.</summary>
    public IReadOnlyList<MapPoint[]> Lakes { get; }

    public SeaGrid Sea { get; }

    /// <summary>The straits that armies cross on foot.</summary>
    public IReadOnlyList<Crossing> Crossings { get; }

    /// <summary>The connected piece of land at a point; nothing at sea.</summary>
    public LandPart? PartAt(MapPoint point) => _land.PartAt(point) is var part and not BorderArc.Sea ? Parts[part] : null;

    /// <summary>The index of the province at a point; -1 at sea. Lakes belong to the provinces around them.</summary>
    public int ProvinceAt(MapPoint point) => ProvinceOf(_land.PartAt(point));

    /// <summary>Whether an army can stand at a point.</summary>
    public bool IsLand(MapPoint point) => ProvinceAt(point) != BorderArc.Sea && !_lakes.Cover(point);

    /// <summary>The strait that an army at this point is about to cross; nothing on land and on the open sea.</summary>
    public Crossing? CrossingAt(MapPoint point) => IsSea(point) ? Crossings.FirstOrDefault(crossing => crossing.Passes(point)) : null;

    /// <summary>Whether a ship can lie at a point. Lakes are no sea.</summary>
    public bool IsSea(MapPoint point) => ProvinceAt(point) == BorderArc.Sea;

    /// <summary>The point itself or one near it, within the given distance on the plane, where an army can stand.</summary>
    public MapPoint? FindLand(MapPoint point, float radius) => Search(point, radius, IsLand);

    /// <summary>The point itself or one near it, within the given distance on the plane, where a ship can lie.</summary>
    public MapPoint? FindSea(MapPoint point, float radius) => Search(point, radius, IsSea);

    /// <summary>
    /// The nearest place within so many km where troops from a ship can go ashore. An island beside the mainland of its
    /// province does not count: from there they could go no further.
    /// </summary>
    public MapPoint? FindShore(MapPoint ship, float km)
    {
        // Some two hundred metres: as far as the troops wade.
        const float Beach = 1e-5f;
        var coast = _land.NearestCoast(ship, km, IsMainland) ?? _land.NearestCoast(ship, km, LeadsToMainland);
        return coast is { } place ? FindLand(place, Beach) : null;

        bool IsMainland(int part) => MainlandOf(part) == part;
        bool LeadsToMainland(int part) => _landRoutes.Value.AreJoined(part, MainlandOf(part));
        int MainlandOf(int part) => _land.PartAt(Provinces[ProvinceOf(part)].Centre);
    }

    /// <summary>The way of an army over land. Nothing if water lies between the points.</summary>
    /// <param name="isOpen">Tells the provinces that the way should not leave. It does so only if there is no other.</param>
    /// <param name="mustStay">It does not even then.</param>
    public Route? FindLandRoute(MapPoint start, MapPoint goal, Func<int, bool>? isOpen = null, bool mustStay = false)
    {
        if (FindLand(goal, ShoreReach) is not { } last)
            return null;
        var goalPart = _land.PartAt(last);
        // Whoever wades turns to the shore from which he can go on, not to an island beside it.
        var first = IsLand(start) ? start : Search(start, ShoreReach, place => IsLand(place) && _landRoutes.Value.AreJoined(_land.PartAt(place), goalPart));
        return first is { } shore ? _landRoutes.Value.Find(shore, _land.PartAt(shore), last, goalPart, isOpen, mustStay) : null;
    }

    /// <summary>The nearest province that an army can reach over land among those that are meant, or nothing.</summary>
    /// <param name="isOpen">Tells the provinces through which it may go.</param>
    public int? FindNearestOnFoot(MapPoint start, Func<int, bool> isGoal, Func<int, bool> isOpen) =>
        FindLand(start, ShoreReach) is { } first ? _landRoutes.Value.FindNearest(_land.PartAt(first), isGoal, isOpen) : null;

    /// <inheritdoc cref="LandRoutes.FindAll"/>
    public IReadOnlySet<int> FindAllOnFoot(MapPoint start, Func<int, bool> isOpen) =>
        FindLand(start, ShoreReach) is { } first ? _landRoutes.Value.FindAll(_land.PartAt(first), isOpen) : new HashSet<int>();

    /// <summary>The way of a ship. Nothing if land lies between the points.</summary>
    public Route? FindSeaRoute(MapPoint start, MapPoint goal)
    {
        return FindWater(start) is { } first && FindWater(goal) is { } last ? _seaRoutes.Value.Find(first, last) : null;

        MapPoint? FindWater(MapPoint point) => IsSea(point) || _seaRoutes.Value.IsOnChannel(point) ? point : FindSea(point, ShoreReach);
    }

    /// <summary>The provinces with a port that lie across a narrow sea from this one, if it has a port itself.</summary>
    public IReadOnlyList<int> BeyondNarrowSea(int province) => _narrowSeas.Value.Beyond(province);

    /// <summary>The straight line that aircraft fly, over the map's edge if that is shorter, with the provinces under it.</summary>
    public Route StraightRoute(MapPoint start, MapPoint goal)
    {
        MapPoint[] points = Route.PassesMapEdge(start, goal) ? [start, .. EdgeBetween(start, goal), goal] : [start, goal];
        var provinces = new List<int>();
        for (var leg = 1; leg < points.Length; leg++)
        {
            var looks = 1 + (int)(points[leg - 1].KmTo(points[leg]) / KmBetweenLooks);
            for (var i = 0; i <= looks; i++)
            {
                var province = ProvinceAt(points[leg - 1].Towards(points[leg], (float)i / looks));
                if (province != BorderArc.Sea)
                    provinces.Add(province);
            }
        }
        return Route.Through(provinces, points);
    }

    /// <summary>Where a straight line leaves the map at one end, and where it comes back at the other.</summary>
    private static MapPoint[] EdgeBetween(MapPoint start, MapPoint goal)
    {
        var (before, after) = (0.5f - Math.Abs(start.X), 0.5f - Math.Abs(goal.X));
        var y = before + after > 0 ? start.Towards(goal, before / (before + after)).Y : start.Y;
        return [new MapPoint(MathF.CopySign(0.5f, start.X), y), new MapPoint(MathF.CopySign(0.5f, goal.X), y)];
    }

    private static MapPoint? Search(MapPoint point, float radius, Func<MapPoint, bool> isFit)
    {
        const int Rings = 4;
        const int PlacesPerRing = 16;
        if (isFit(point))
            return point;
        for (var ring = 1; ring <= Rings; ring++)
        {
            for (var i = 0; i < PlacesPerRing; i++)
            {
                var (y, x) = MathF.SinCos(i * MathF.Tau / PlacesPerRing);
                var place = new MapPoint(point.X + x * radius * ring / Rings, point.Y + y * radius * ring / Rings);
                if (isFit(place))
                    return place;
            }
        }
        return null;
    }

    private int ProvinceOf(int part) => part == BorderArc.Sea ? BorderArc.Sea : Parts[part].Province;

    private int[] FindNeighbours(ProvinceShape province, EdgeBorder[] edgeBorders)
    {
        var found = new List<int>();
        foreach (var reference in province.Parts.SelectMany(part => part.RingArcs).SelectMany(ring => ring))
        {
            var arc = Arcs[BorderArc.IndexOf(reference)];
            Add(arc.ProvinceA, arc.ProvinceB);
        }
        foreach (var border in edgeBorders)
            Add(ProvinceOf(border.EastPart), ProvinceOf(border.WestPart));
        return [.. found];

        void Add(int one, int two)
        {
            var other = one == province.Index ? two : two == province.Index ? one : BorderArc.Sea;
            if (other != BorderArc.Sea && other != province.Index && !found.Contains(other))
                found.Add(other);
        }
    }
}
