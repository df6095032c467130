using NetTopologySuite.Geometries;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>How many km of border each pair of areas has in common. Neighbours must share the points of their border.</summary>
public sealed class CommonBorders
{
    private readonly Dictionary<int, double>[] _km;

    public CommonBorders(IReadOnlyList<Geometry> areas)
    {
        _km = [.. areas.Select(_ => new Dictionary<int, double>())];
        var firstSide = new Dictionary<Segment, int>();
        for (var area = 0; area < areas.Count; area++)
        {
            foreach (var ring in Segment.RingsOf(areas[area]))
            {
                for (var i = 1; i < ring.Length; i++)
                {
                    var segment = new Segment(ring[i - 1], ring[i]);
                    if (!firstSide.TryAdd(segment, area) && firstSide[segment] != area)
                        Add(firstSide[segment], area, Plane.Km(ring[i - 1], ring[i]));
                }
            }
        }
    }

    public IReadOnlyDictionary<int, double> Of(int area) => _km[area];

    /// <summary>Gives the borders of an area to the one that takes it in.</summary>
    public void Join(int area, int into)
    {
        foreach (var (other, km) in _km[area])
        {
            _km[other].Remove(area);
            if (other != into)
                Add(into, other, km);
        }
        _km[area].Clear();
    }

    private void Add(int a, int b, double km)
    {
        _km[a][b] = _km[a].GetValueOrDefault(b) + km;
        _km[b][a] = _km[b].GetValueOrDefault(a) + km;
    }
}
