/*
 * Moves pieces of land between provinces according to a list of joins, each naming a point on the
 * piece and a point in the province that is to get it. Join looks up both points, asks WhyNot
 * about each pair and notes the move, and only when no join has failed does Move rebuild the
 * provinces. Pieces are single polygons, numbered across all provinces, and that number links the
 * finder, the moves and the piece list. The provinces passed in are not changed; a new list comes
 * back.
 */
using Kestrava.Engine.Geography;
using Kestrava.MapBuilder.Sources;
using NetTopologySuite.Geometries;
using NetTopologySuite.Operation.OverlayNG;
using Polygon = NetTopologySuite.Geometries.Polygon;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>Tells which joins cannot be made, one a line.</summary>
public sealed class JoinException(IEnumerable<string> reasons) : Exception(string.Join(Environment.NewLine, reasons));

/// <summary>Gives pieces of land to other provinces, as somebody has drawn it on the map.</summary>
public sealed class Joiner
{
    /// <summary>Islands were thinned out for the map, so a point of one may lie a little off its shore: by 2 km.</summary>
    private const double Reach = 1e-4;

    private readonly IReadOnlyList<Province> _provinces;
    private readonly Places _places;
    private readonly List<(int Province, Polygon Land)> _pieces;
    private readonly AreaFinder _finder;

    private Joiner(IReadOnlyList<Province> provinces, Places places)
    {
        _provinces = provinces;
        _places = places;
        _pieces = [.. provinces.SelectMany((province, i) => Enumerable.Range(0, province.Land.NumGeometries).Select(part => (i, (Polygon)province.Land.GetGeometryN(part))))];
        // The finder answers with positions in this list, so it must be given the polygons in the
        // same order as _pieces.
        _finder = new AreaFinder([.. _pieces.Select(piece => piece.Land)]);
    }

    /// <exception cref="JoinException">A border runs between two provinces, or the game knows one of them as it is.</exception>
    public static List<Province> Join(IReadOnlyList<Province> provinces, IReadOnlyList<LandJoin> joins, Places places)
    {
        var joiner = new Joiner(provinces, places);
        var moves = new Dictionary<int, int>();
        // Reasons are gathered rather than thrown at once, so that one run reports every bad join;
        // a single one stops all moves.
        var reasons = new List<string>();
        foreach (var join in joins)
        {
            var (piece, target) = (joiner.PieceAt(join.Piece), joiner.PieceAt(join.Province));
            if (piece < 0 || target < 0)
                reasons.Add($"There is no land at {(piece < 0 ? join.Piece : join.Province)}.");
            else if (joiner.WhyNot(joiner._pieces[piece].Province, joiner._pieces[target].Province) is { } reason)
                reasons.Add($"At {join.Piece}: {reason}");
            else
                moves[piece] = joiner._pieces[target].Province;
        }
        return reasons.Count > 0 ? throw new JoinException(reasons) : joiner.Move(moves);
    }

    private int PieceAt(Degrees place) => _finder.Near(Plane.At(place.Longitude, place.Latitude), Reach);

    /// <summary>
    /// Null means the join is allowed. A fixed province may be joined to itself, which pins one of
    /// its islands in place while the mainland moves away. Otherwise both must have the same owner
    /// in each of the listed years, or the move would shift a border.
    /// </summary>
    private string? WhyNot(int one, int other)
    {
        var (from, to) = (_provinces[one], _provinces[other]);
        if (Array.Find([from, to], province => province.Regions.Any(_places.IsFixed)) is { } known && one != other)
            return $"{known.RegionName} stays as it is: the game refers to it.";
        var years = Country.Years.Where(year => from.Owners.In(year) != to.Owners.In(year));
        return years.Any()
            ? $"{from.RegionName} and {to.RegionName} are parted by the border of {string.Join(", ", years.Select(year => $"{year} ({from.Owners.In(year)} and {to.Owners.In(year)})"))}."
            : null;
    }

    /// <summary>
    /// Moves are not chained: if A goes to B and B goes to C, the land of A ends up with B.
    /// </summary>
    private List<Province> Move(Dictionary<int, int> moves)
    {
        // The largest piece of a province counts as its mainland. Say it has pieces of 900 and 5
        // km²: moving the large one takes both along, moving the small one takes only that, and a
        // move of the small one's own comes before that of the mainland.
        var mainlands = Enumerable.Range(0, _pieces.Count)
            .GroupBy(piece => _pieces[piece].Province)
            .ToDictionary(pieces => pieces.Key, pieces => pieces.MaxBy(piece => Plane.AreaKm2(_pieces[piece].Land)));
        var lands = Enumerable.Range(0, _pieces.Count).ToLookup(HolderOf, piece => (Geometry)_pieces[piece].Land);
        var members = mainlands.Keys.ToLookup(province => HolderOf(mainlands[province]));
        // A province left without land drops out, so positions in the result can differ from those
        // in the input. Region codes follow the mainland only, with the receiver's own put first
        // because Naming takes the first as the main region.
        return
        [
            .. Enumerable.Range(0, _provinces.Count).Where(lands.Contains).Select(province => _provinces[province] with
            {
                Regions = [.. members[province].Prepend(province).SelectMany(member => _provinces[member].Regions).Distinct()],
                Land = CoverageUnion.Union(Plane.Factory.BuildGeometry(lands[province])),
            }),
        ];

        // Islands follow their mainland.
        int HolderOf(int piece) =>
            moves.TryGetValue(piece, out var holder) || moves.TryGetValue(mainlands[_pieces[piece].Province], out holder) ? holder : _pieces[piece].Province;
    }
}
