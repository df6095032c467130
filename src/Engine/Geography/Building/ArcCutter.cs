namespace Kestrava.Engine.Geography;

/// <summary>Rings as lists of arcs, where ~n stands for arc n walked backwards.</summary>
public sealed record CutRings(IReadOnlyList<MapPoint[]> Arcs, IReadOnlyList<int[]> Rings);

/// <summary>
/// Cuts rings at the points where their company changes, so that each line between two areas is kept once.
/// </summary>
public static class ArcCutter
{
    public static CutRings Cut(IReadOnlyList<MapPoint[]> rings)
    {
        var junctions = FindJunctions(rings);
        var arcs = new List<MapPoint[]>();
        // An arc is known again by the first step from either of its ends.
        var arcByStep = new Dictionary<(MapPoint From, MapPoint To), int>();
        var cut = new int[rings.Count][];
        for (var i = 0; i < rings.Count; i++)
            cut[i] = [.. Pieces(rings[i], junctions).Select(piece => Reference(piece, arcs, arcByStep))];
        return new CutRings(arcs, cut);
    }

    private static int Reference(MapPoint[] piece, List<MapPoint[]> arcs, Dictionary<(MapPoint From, MapPoint To), int> arcByStep)
    {
        var start = (piece[0], piece[1]);
        if (arcByStep.TryGetValue(start, out var known))
            return known;
        arcByStep[start] = arcs.Count;
        arcByStep.TryAdd((piece[^1], piece[^2]), ~arcs.Count);
        arcs.Add(piece);
        return arcs.Count - 1;
    }

    private static HashSet<MapPoint> FindJunctions(IReadOnlyList<MapPoint[]> rings)
    {
        var company = new Dictionary<MapPoint, (MapPoint, MapPoint)>();
        var junctions = new HashSet<MapPoint>();
        foreach (var ring in rings)
        {
            for (var i = 0; i < ring.Length; i++)
            {
                var before = ring[(i + ring.Length - 1) % ring.Length];
                var after = ring[(i + 1) % ring.Length];
                // What lies along the map's edge is no coast and needs arcs of its own.
                if (Math.Abs(ring[i].X) >= BorderArc.MapEdge)
                    junctions.Add(ring[i]);
                if (!company.TryAdd(ring[i], (before, after)) && company[ring[i]] != (before, after) && company[ring[i]] != (after, before))
                    junctions.Add(ring[i]);
            }
        }
        return junctions;
    }

    private static IEnumerable<MapPoint[]> Pieces(MapPoint[] ring, HashSet<MapPoint> junctions)
    {
        var start = Array.FindIndex(ring, junctions.Contains);
        // A ring without junctions is one closed arc; the area around it must begin at the same point.
        if (start < 0)
            start = Array.IndexOf(ring, ring.MinBy(point => (point.X, point.Y)));

        var piece = new List<MapPoint> { ring[start] };
        for (var i = 1; i <= ring.Length; i++)
        {
            var point = ring[(start + i) % ring.Length];
            piece.Add(point);
            if (i == ring.Length || junctions.Contains(point))
            {
                yield return [.. piece];
                piece = [point];
            }
        }
    }
}
