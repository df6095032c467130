using Kestrava.Engine.Geography;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>Finds the place off each coastal province where its ships lie, in water from which they reach the wide sea.</summary>
public sealed class Harbours(World world)
{
    private const double ShortestCoastKm = 12;

    /// <summary>How far ships lie off the shore.</summary>
    private const float OffShoreKm = 10;

    /// <summary>The middle of the Atlantic and of the Caspian: the two waters in which there are ports.</summary>
    private static readonly MapPoint[] _openSeas = [MapPoint.FromDegrees(-35, 30), MapPoint.FromDegrees(50.5, 42)];

    private readonly ILookup<int, MapPoint[]> _coasts = world.Arcs
        .Where(arc => arc.IsCoast && !arc.IsMapEdge)
        .ToLookup(arc => arc.ProvinceA, arc => arc.Points(Detail.Close).ToArray());

    /// <summary>The place, or none where there is no coast worth a port.</summary>
    public MapPoint? Find(int province)
    {
        var shape = world.Provinces[province];
        if (shape.Neighbours.Count > 0 && _coasts[province].Sum(Length) < ShortestCoastKm)
            return null;
        return _coasts[province]
            .SelectMany(line => line)
            .OrderBy(shape.Centre.KmTo)
            .SelectMany(Moorings)
            .Where(world.IsSea)
            .Where(mooring => Array.Exists(_openSeas, sea => world.FindSeaRoute(mooring, sea) is not null))
            .Select(mooring => (MapPoint?)mooring)
            .FirstOrDefault();
    }

    /// <summary>Places off a point of the shore, towards the water cells around it.</summary>
    private static IEnumerable<MapPoint> Moorings(MapPoint shore)
    {
        var here = MapGrid.CellAt(shore);
        return Enumerable.Range(0, MapGrid.Directions.Count)
            .Select(direction => MapGrid.Neighbour(here, direction))
            .Prepend(here)
            .Where(cell => cell >= 0)
            .Select(MapGrid.CentreOf)
            .OrderBy(shore.KmTo)
            .Select(cell => shore.Towards(cell, Math.Min(1, OffShoreKm / shore.KmTo(cell))));
    }

    private static double Length(MapPoint[] line)
    {
        double km = 0;
        for (var i = 1; i < line.Length; i++)
            km += line[i - 1].KmTo(line[i]);
        return km;
    }
}
