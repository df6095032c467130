using Kestrava.MapBuilder.Sources;
using NetTopologySuite.Algorithm.Locate;
using NetTopologySuite.Geometries;
using NetTopologySuite.Geometries.Prepared;
using NetTopologySuite.Triangulate;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>
/// Cuts a district that is too large into provinces that look grown: around its towns, with winding borders.
/// </summary>
public sealed class Cutter
{
    private const double SmallestPieceKm2 = 2500;

    /// <summary>How far the middle of a line may move aside, as a share of its length.</summary>
    private const double Bend = 0.18;

    /// <summary>Lines shorter than this (0.06 degrees) are straight.</summary>
    private const double ShortestLine = 0.06 / 180;

    private const int GridPoints = 400;

    /// <summary>Below 1, so that a large town does not draw all borders close around itself.</summary>
    private const double TownPower = 0.75;

    private readonly District _district;
    private readonly Random _random;

    /// <summary>How much shorter a unit of x is than one of y here.</summary>
    private readonly double _shrink;

    private readonly Coordinate[] _centres;

    public Cutter(District district)
    {
        _district = district;
        _random = new Random(district.Regions[0].Code.Aggregate(17, (seed, letter) => seed * 31 + letter));
        _shrink = 2 * Math.Cos(district.Land.Centroid.Y * Math.PI);
        _centres = Clusters.FindCentres(WeighPoints(district.Towns), district.Pieces, _random);
    }

    /// <summary>Hands out the provinces that a country still lacks, one by one where most weight lies on each.</summary>
    public static void ShareOut(IReadOnlyList<District> country, int missing)
    {
        for (; missing > 0; missing--)
        {
            var next = country
                .Where(district => !district.IsFixed && district.Km2 / (district.Pieces + 1) >= SmallestPieceKm2 && district.Pieces < district.Towns.Count)
                .MaxBy(district => district.Weight / district.Pieces);
            if (next is null)
                return;
            next.Pieces++;
        }
    }

    /// <summary>The piece of the district to which a place belongs.</summary>
    public int PieceAt(Coordinate place) => Clusters.Nearest(_centres, ToLocal(place));

    /// <summary>The nearest of some pieces.</summary>
    public int PieceAt(Coordinate place, IReadOnlyList<int> among) =>
        among[Clusters.Nearest([.. among.Select(piece => _centres[piece])], ToLocal(place))];

    /// <summary>The lines between the pieces. They reach a little beyond the district, so that no gap is left.</summary>
    public IEnumerable<LineString> Lines()
    {
        var land = PreparedGeometryFactory.Prepare(_district.Land);
        return FindEdges()
            .Select(edge => Plane.Factory.CreateLineString(edge))
            .Where(line => land.Intersects(line));
    }

    private Coordinate ToLocal(Coordinate place) => new(place.X * _shrink, place.Y);

    private Coordinate ToPlane(Coordinate place) => Plane.Rounded(place.X / _shrink, place.Y);

    /// <summary>Half the weight lies on the towns and half on an even grid over the land.</summary>
    private List<(Coordinate Place, double Weight)> WeighPoints(IReadOnlyList<Town> towns)
    {
        var grid = MakeGrid();
        var points = grid.Select(place => (place, 1.0 / grid.Count)).ToList();
        var total = towns.Sum(town => Math.Pow(town.People, TownPower));
        points.AddRange(towns.Select(town => (ToLocal(town.Place), Math.Pow(town.People, TownPower) / total)));
        return points;
    }

    private List<Coordinate> MakeGrid()
    {
        var land = new IndexedPointInAreaLocator(_district.Land);
        var box = _district.Land.EnvelopeInternal;
        var step = Math.Sqrt(_district.Land.Area * _shrink / GridPoints);
        var grid = new List<Coordinate>();
        for (var y = box.MinY + step / 2; y < box.MaxY; y += step)
        {
            for (var x = box.MinX + step / _shrink / 2; x < box.MaxX; x += step / _shrink)
            {
                if (land.Locate(new Coordinate(x, y)) != Location.Exterior)
                    grid.Add(ToLocal(new Coordinate(x, y)));
            }
        }
        return grid;
    }

    /// <summary>The lines half-way between neighbouring centres, bent, each in short steps.</summary>
    private IEnumerable<Coordinate[]> FindEdges()
    {
        var box = _district.Land.EnvelopeInternal;
        var local = new Envelope(ToLocal(new Coordinate(box.MinX, box.MinY)), ToLocal(new Coordinate(box.MaxX, box.MaxY)));
        local.ExpandBy(Math.Max(local.Width, local.Height) * 0.1);
        var builder = new VoronoiDiagramBuilder { ClipEnvelope = local };
        builder.SetSites(_centres);
        var seen = new HashSet<Segment>();
        foreach (var ring in Segment.RingsOf(builder.GetDiagram(new GeometryFactory())))
        {
            for (var i = 1; i < ring.Length; i++)
            {
                var (from, to) = (ring[i - 1], ring[i]);
                if (!seen.Add(new Segment(from, to)))
                    continue;
                var bent = new List<Coordinate> { ToPlane(from) };
                AddBent(from, to, bent);
                for (var j = 1; j < bent.Count; j++)
                    yield return [bent[j - 1], bent[j]];
            }
        }
    }

    /// <summary>Moves the middle of a line aside and does the same with both halves.</summary>
    private void AddBent(Coordinate from, Coordinate to, List<Coordinate> line)
    {
        var length = from.Distance(to);
        if (length < ShortestLine)
        {
            var end = ToPlane(to);
            if (!end.Equals2D(line[^1]))
                line.Add(end);
            return;
        }
        var aside = (_random.NextDouble() * 2 - 1) * Bend;
        var middle = new Coordinate(
            (from.X + to.X) / 2 - (to.Y - from.Y) * aside,
            (from.Y + to.Y) / 2 + (to.X - from.X) * aside);
        AddBent(from, middle, line);
        AddBent(middle, to, line);
    }
}
