using Kestrava.MapBuilder.Sources;
using NetTopologySuite.Geometries;

namespace Kestrava.MapBuilder;

/// <summary>The three-letter codes of the countries that hold a place in each period.</summary>
public readonly record struct Owners(string In2025, string In1990, string In1960)
{
    public string In(int year) => year switch { 2025 => In2025, 1990 => In1990, _ => In1960 };
}

/// <summary>
/// Who holds each region on 1 January of 2025, 1990 and 1960 by the internationally recognised borders. Where the
/// layer of regions shows who controls the ground instead, it is corrected here.
/// </summary>
public static class Borders
{
    /// <summary>Uninhabited, or so far south that the map ends before.</summary>
    private static readonly HashSet<string> _leftOut =
    [
        "ATA", "UMI", "CLP", "CSI", "ATC", "HMD", "IOT", "ATF", "SGS", "TKL", "PCN", "PGA",
        "BVT+00?", "PFA+00?", "AUS+00?", "VEN+99?",
    ];

    /// <summary>By region or by the layer's country.</summary>
    private static readonly Dictionary<string, string> _present = Table(
        ("UKR", "RUS-283 RUS-5482"),
        ("SYR", "GOLAN"),
        ("SAH", "MAR-SOUTH"),
        ("SOM", "SOL"),
        ("CYP", "CYN ESB WSB"),
        ("KAZ", "KAB"),
        ("CUB", "USG"),
        ("IND", "KAS"),
        ("GBR", "TCA MSR AIA VGB SHN JEY GGY IMN"),
        ("FRA", "MAF BLM SPM WLF"),
        ("NLD", "SXM"),
        ("AUS", "IOA NFK"));

    /// <summary>Unions that held together in 1960 as well as in 1990, by the present country or by region.</summary>
    private static readonly Dictionary<string, string> _unions = Table(
        ("SUN", "RUS UKR BLR MDA EST LVA LTU GEO ARM AZE KAZ UZB TKM KGZ TJK"),
        ("YUG", "SVN HRV BIH SRB MNE MKD KOS"),
        ("CSK", "CZE SVK"),
        ("DDR", "DEU-1599 DEU-1601 DEU-3487 DEU-3488 DEU-1577 DEU-1600"),
        ("SDN", "SDS"),
        ("ETH", "ERI"));

    private const string SouthYemen = "YEM-3497 YEM-332 YEM-157 YEM-3510 YEM-3511 YEM-336";

    private static readonly Dictionary<string, string> _in1990 = Table(("YMD", SouthYemen));

    private static readonly Dictionary<string, string> _in1960 = Table(
        ("VNS", "VNM-SOUTH"),
        ("PAK", "BGD"),
        ("EGY", "SYR GAZ+00?"),
        ("JOR", "WEB+00?"),
        ("USA", "JPN-3502"),
        ("NLD", "IDN-558 IDN-1933"),
        ("PRT", "IND-3265 IND-2445"),
        ("GBR", "MYS-1186 MYS-1187 MYS-4833 CMR-1477 CMR-799 SOL " + SouthYemen));

    /// <summary>States that held land of others in 1960, by treaty, as colonies or under a mandate.</summary>
    private static readonly HashSet<string> _overseasPowers = ["GBR", "NLD", "PRT", "USA"];

    /// <summary>Former countries and those that have their capitals today.</summary>
    private static readonly Dictionary<string, string> _heirs = new()
    {
        ["SUN"] = "RUS",
        ["YUG"] = "SRB",
        ["CSK"] = "CZE",
        ["DDR"] = "DEU",
        ["YMD"] = "YEM",
        ["VNS"] = "VNM",
    };

    /// <summary>Lands that others control; they stay provinces of their own inside the country they belong to.</summary>
    private static readonly HashSet<string> _controlledByOthers = ["RUS", "SOL", "CYN"];

    /// <summary>The regions that are played, cut where a border runs through one.</summary>
    public static List<Region> Prepare(IEnumerable<Region> layer) =>
    [
        .. layer
            .Where(region => !_leftOut.Contains(region.Holder) && !_leftOut.Contains(region.Code))
            .SelectMany(CutAtBorders)
            .Select(region => _controlledByOthers.Contains(region.Holder) ? region : region with { Holder = Of(region).In2025 }),
    ];

    public static Owners Of(Region region)
    {
        var present = Find(_present, region, region.Holder) ?? region.Holder;
        var union = Find(_unions, region, present);
        return new Owners(
            present,
            union ?? Find(_in1990, region, present) ?? present,
            union ?? Find(_in1960, region, present) ?? present);
    }

    /// <summary>Whether a place was held from overseas: not by a union or neighbour that took it for a part of itself.</summary>
    public static bool IsOverseas(Owners owners, int year) =>
        owners.In(year) != owners.In2025 && _overseasPowers.Contains(owners.In(year));

    /// <summary>The present country that has the capital of a former one; any other country itself.</summary>
    public static string HeirOf(string country) => _heirs.GetValueOrDefault(country, country);

    private static string? Find(Dictionary<string, string> table, Region region, string country) =>
        table.GetValueOrDefault(region.Code) ?? table.GetValueOrDefault(region.Holder) ?? table.GetValueOrDefault(country);

    private static IEnumerable<Region> CutAtBorders(Region region) => region switch
    {
        { Holder: "MAR" } => Cut(region, "MAR-SOUTH", new Envelope(-0.5, 0.5, -0.5, (27 + 40 / 60.0) / 180)),
        { Code: "ISR-3056" } => Cut(region, "GOLAN", new Envelope(35.64 / 360, 0.5, -0.5, 0.5)),
        { Holder: "VNM" } when region.Land.Centroid.Y < 17 / 180.0 => [region with { Code = "VNM-SOUTH" }],
        _ => [region],
    };

    /// <summary>Gives what lies inside the box a code of its own.</summary>
    private static IEnumerable<Region> Cut(Region region, string code, Envelope box)
    {
        if (!region.Land.EnvelopeInternal.Intersects(box))
            return [region];
        var beyond = Plane.Factory.ToGeometry(box);
        return new[] { region with { Land = region.Land.Difference(beyond) }, region with { Code = code, Land = region.Land.Intersection(beyond) } }
            .Where(piece => Plane.AreaKm2(piece.Land) > 1);
    }

    private static Dictionary<string, string> Table(params (string Country, string Places)[] rows) =>
        rows.SelectMany(row => row.Places.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(place => (place, row.Country)))
            .ToDictionary(pair => pair.place, pair => pair.Country);
}
