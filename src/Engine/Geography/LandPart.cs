using System.Runtime.CompilerServices;

namespace Kestrava.Engine.Geography;

/// <summary>One connected piece of a province: its mainland or an island.</summary>
public sealed class LandPart
{
    private readonly IReadOnlyList<BorderArc> _arcs;
    // Put together when first asked for; two threads may both do it and find the same.
    private readonly MapPoint[][]?[] _rings = new MapPoint[][]?[3];

    /// <param name="index">The position in <see cref="World.Parts"/>.</param>
    /// <param name="province">The province it belongs to.</param>
    /// <param name="ringArcs">
    /// For each ring, the outer one first and then the holes, the arcs it is made of in order; ~n stands for
    /// arc n walked backwards.
    /// </param>
    /// <param name="arcs">All arcs of the world.</param>
    public LandPart(int index, int province, int[][] ringArcs, IReadOnlyList<BorderArc> arcs)
    {
        Index = index;
        Province = province;
        RingArcs = ringArcs;
        _arcs = arcs;
        Box = MapBox.Around(Rings(Detail.Close)[0]);
    }

    public int Index { get; }

    public int Province { get; }

    public MapBox Box { get; }

    public IReadOnlyList<int[]> RingArcs { get; }

    /// <summary>The outer ring and then the holes. The last point of a ring is not the first one again.</summary>
    public IReadOnlyList<MapPoint[]> Rings(Detail detail) => _rings[(int)detail] ??= [.. RingArcs.Select(ring => Join(ring, detail))];

    /// <summary>Whether a point lies inside the outer ring and in none of the holes.</summary>
    public bool Contains(MapPoint point)
    {
        var inside = false;
        foreach (var ring in Rings(Detail.Close))
            inside ^= Segments.IsInside(ring, point);
        return inside;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private MapPoint[] Join(int[] ring, Detail detail)
    {
        var length = 0;
        foreach (var arc in ring)
            length += _arcs[BorderArc.IndexOf(arc)].Points(detail).Length - 1;

        // The last point of each arc is the first of the next.
        var points = new MapPoint[length];
        var next = 0;
        foreach (var arc in ring)
        {
            var line = _arcs[BorderArc.IndexOf(arc)].Points(detail);
            for (var i = 0; i < line.Length - 1; i++)
                points[next++] = line[arc < 0 ? line.Length - 1 - i : i];
        }
        return points;
    }
}
