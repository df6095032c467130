using NetTopologySuite.Algorithm.Locate;
using NetTopologySuite.Geometries;
using NetTopologySuite.Index.Strtree;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>Finds the area at a place among many that do not overlap.</summary>
public sealed class AreaFinder
{
    private readonly STRtree<int> _boxes = new();
    private readonly IReadOnlyList<Geometry> _areas;
    private readonly IndexedPointInAreaLocator[] _locators;

    public AreaFinder(IReadOnlyList<Geometry> areas)
    {
        _areas = areas;
        _locators = [.. areas.Select(area => new IndexedPointInAreaLocator(area))];
        for (var i = 0; i < areas.Count; i++)
            _boxes.Insert(areas[i].EnvelopeInternal, i);
    }

    /// <summary>The index of the area, or -1.</summary>
    public int At(Coordinate place)
    {
        foreach (var area in _boxes.Query(new Envelope(place)))
        {
            if (_locators[area].Locate(place) != Location.Exterior)
                return area;
        }
        return -1;
    }

    /// <summary>The area at a place or, for one just off the coast, the nearest within a reach on the plane; else -1.</summary>
    public int Near(Coordinate place, double reach)
    {
        var here = At(place);
        if (here >= 0)
            return here;
        var box = new Envelope(place);
        box.ExpandBy(reach);
        var point = Plane.Factory.CreatePoint(place);
        return _boxes.Query(box)
            .Select(area => (Area: area, Distance: _areas[area].Distance(point)))
            .Where(near => near.Distance <= reach)
            .OrderBy(near => near.Distance)
            .Select(near => near.Area)
            .FirstOrDefault(-1);
    }
}
