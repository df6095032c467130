using Kestrava.Engine.Geography;
using NetTopologySuite.Geometries;
using NetTopologySuite.Index.Strtree;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>
/// Finds the place off each coastal province where its ships lie: in open water, with a free way to the cells of
/// the sea grid from which the wide sea can be reached.
/// </summary>
public sealed class Harbours
{
    private const double ShortestCoastKm = 20;

    /// <summary>How far ships lie off the shore.</summary>
    private const double OffShoreKm = 10;

    /// <summary>A pond of fewer cells than this leads nowhere.</summary>
    private const int SmallestSea = 60;

    private readonly World _world;
    private readonly STRtree<LineSegment> _coast = new();
    private readonly ILookup<int, BorderArc> _coastOf;
    private readonly bool[] _isSea;

    public Harbours(World world)
    {
        _world = world;
        _coastOf = world.Arcs.Where(arc => arc.IsCoast && !arc.IsMapEdge).ToLookup(arc => arc.ProvinceA);
        _isSea = FindSeas(world.Sea);
        foreach (var line in _coastOf.SelectMany(arcs => arcs).Select(arc => arc.Points(Detail.Close).ToArray()))
        {
            for (var i = 1; i < line.Length; i++)
            {
                var piece = new LineSegment(ToCoordinate(line[i - 1]), ToCoordinate(line[i]));
                _coast.Insert(new Envelope(piece.P0, piece.P1), piece);
            }
        }
    }

    /// <summary>The place, or none where there is no coast worth a port.</summary>
    public MapPoint? Find(int province)
    {
        var shape = _world.Provinces[province];
        var coast = _coastOf[province].Select(arc => arc.Points(Detail.Close).ToArray()).ToList();
        if (coast.Count == 0 || (shape.Neighbours.Count > 0 && coast.Sum(Length) < ShortestCoastKm))
            return null;
        var moorings = coast
            .SelectMany(line => line)
            .OrderBy(shape.Centre.KmTo)
            .SelectMany(shore => SeaCellsNear(shore).Select(cell => Mooring(shore, MapGrid.CentreOf(cell))))
            .ToList();
        return moorings.Find(IsFree).Place ?? moorings.FirstOrDefault().Place;
    }

    private static (MapPoint? Place, MapPoint Shore, MapPoint Sea) Mooring(MapPoint shore, MapPoint sea) =>
        (shore.Towards(sea, Math.Min(1, (float)OffShoreKm / shore.KmTo(sea))), shore, sea);

    /// <summary>Whether the way from the shore out to sea meets no land; the shore itself is touched at its start.</summary>
    private bool IsFree((MapPoint? Place, MapPoint Shore, MapPoint Sea) mooring)
    {
        var way = new LineSegment(ToCoordinate(mooring.Shore.Towards(mooring.Sea, 0.02f)), ToCoordinate(mooring.Sea));
        return !_coast.Query(new Envelope(way.P0, way.P1)).Any(piece => piece.Intersection(way) is not null);
    }

    private IEnumerable<int> SeaCellsNear(MapPoint shore)
    {
        var here = MapGrid.CellAt(shore);
        return Enumerable.Range(0, MapGrid.Directions.Count)
            .Select(direction => MapGrid.Neighbour(here, direction))
            .Prepend(here)
            .Where(cell => cell >= 0 && _isSea[cell])
            .OrderBy(cell => MapGrid.CentreOf(cell).KmTo(shore));
    }

    private static double Length(MapPoint[] line)
    {
        double km = 0;
        for (var i = 1; i < line.Length; i++)
            km += line[i - 1].KmTo(line[i]);
        return km;
    }

    private static Coordinate ToCoordinate(MapPoint point) => new(point.X, point.Y);

    /// <summary>Marks the cells that belong to a large connected water.</summary>
    private static bool[] FindSeas(SeaGrid grid)
    {
        var isSea = new bool[grid.Links.Length];
        var seen = new bool[grid.Links.Length];
        for (var start = 0; start < seen.Length; start++)
        {
            if (seen[start] || grid.Links[start] == 0)
                continue;
            var sea = new List<int> { start };
            seen[start] = true;
            for (var i = 0; i < sea.Count; i++)
            {
                for (var direction = 0; direction < MapGrid.Directions.Count; direction++)
                {
                    if ((grid.Links[sea[i]] & (1 << direction)) == 0)
                        continue;
                    var next = MapGrid.Neighbour(sea[i], direction);
                    if (!seen[next])
                        sea.Add(next);
                    seen[next] = true;
                }
            }
            if (sea.Count >= SmallestSea)
                sea.ForEach(cell => isSea[cell] = true);
        }
        return isSea;
    }
}
