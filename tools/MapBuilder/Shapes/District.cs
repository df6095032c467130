using Kestrava.MapBuilder.Sources;
using NetTopologySuite.Geometries;
using NetTopologySuite.Operation.OverlayNG;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>One or several regions that stay together; later a whole number of provinces.</summary>
public sealed class District
{
    private Geometry? _land;

    public District(Region region, double people, IEnumerable<Town> towns, bool isFixed)
    {
        Regions = [region];
        Towns = [.. towns];
        Owners = Borders.Of(region);
        People = people;
        Km2 = Plane.AreaKm2(region.Land);
        IsFixed = isFixed;
    }

    /// <summary>The heaviest first: it gives the district its name.</summary>
    public List<Region> Regions { get; }

    public List<Town> Towns { get; }

    public Owners Owners { get; }

    /// <summary>Inhabitants in thousands.</summary>
    public double People { get; private set; }

    public double Km2 { get; private set; }

    public bool HasCapital => Towns.Exists(town => town.IsCapital);

    /// <summary>The game refers to this place: it is neither joined with others nor cut.</summary>
    public bool IsFixed { get; }

    /// <summary>Whether most of the land is that of the main region, so that its name fits.</summary>
    public bool HasMainRegion => Plane.AreaKm2(Regions[0].Land) > Km2 / 2;

    /// <summary>Its share in its country, half by people and half by land.</summary>
    public double Weight { get; set; }

    /// <summary>Into how many provinces it is cut.</summary>
    public int Pieces { get; set; } = 1;

    public Geometry Land => _land ??= Regions.Count == 1 ? Regions[0].Land : CoverageUnion.Union(Plane.Factory.BuildGeometry(Regions.Select(region => region.Land)));

    /// <summary>Provinces never cross a border of any period, nor the line of control inside a country.</summary>
    public bool CanJoin(District other) =>
        !IsFixed && !other.IsFixed && Owners == other.Owners && Regions[0].Holder == other.Regions[0].Holder;

    public void TakeIn(District other)
    {
        var isMainPart = other.Weight > Weight;
        Regions.InsertRange(isMainPart ? 0 : Regions.Count, other.Regions);
        Towns.InsertRange(isMainPart ? 0 : Towns.Count, other.Towns);
        People += other.People;
        Km2 += other.Km2;
        Weight += other.Weight;
        _land = null;
    }
}
