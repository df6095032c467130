using System.Runtime.CompilerServices;

namespace Kestrava.Engine.Geography;

/// <summary>
/// Finds ways over land. The search, an A*, runs over connected land parts, since a province may lie on two
/// landmasses; the line is then drawn within the parts that were found.
/// </summary>
internal sealed class LandRoutes
{
    // A little more faith in the straight line than is due: routes stay within a few percent of the shortest,
    // and far fewer parts are looked at.
    private const float Haste = 1.15f;

    // Stands before the first part of a way.
    private const int Start = -1;

    private readonly IReadOnlyList<ProvinceShape> _provinces;
    private readonly IReadOnlyList<LandPart> _parts;
    private readonly LandIndex _land;
    private readonly Lakes _lakes;
    private readonly MapPoint[] _centres;
    private readonly Way[][] _ways;
    private readonly int[] _landmasses;

    public LandRoutes(World world, EdgeBorder[] edgeBorders, LandIndex land, Lakes lakes)
    {
        _provinces = world.Provinces;
        _parts = world.Parts;
        _land = land;
        _lakes = lakes;
        _centres = [.. _parts.Select(part => IsMainland(part.Index) ? _provinces[part.Province].Centre : part.Box.Centre)];
        _ways = FindWays(world, edgeBorders);
        _landmasses = ConnectedGroups.Number(_parts.Count, part => _ways[part].Select(way => way.Part));
    }

    /// <summary>
    /// A step into a neighbouring part through a point of the common border. Beyond the map's edge that point lies
    /// at the other end of the map, and beyond a strait on the other shore.
    /// </summary>
    private readonly record struct Way(int Part, MapPoint Gate, MapPoint Beyond, float Km);

    /// <summary>Whether an army comes from one part to the other.</summary>
    public bool AreJoined(int one, int other) => _landmasses[one] == _landmasses[other];

    /// <summary>The way between two points that lie on the given parts; nothing if water parts them.</summary>
    /// <param name="isOpen">The provinces to stay in, if that is possible at all.</param>
    /// <param name="mustStay">There is no way, then, if it is not.</param>
    public Route? Find(MapPoint start, int startPart, MapPoint goal, int goalPart, Func<int, bool>? isOpen, bool mustStay)
    {
        if (!AreJoined(startPart, goalPart))
            return null;
        var parts = isOpen is null ? null : FindParts(startPart, goalPart, goal, isOpen);
        if (parts is null && mustStay)
            return null;
        parts ??= FindParts(startPart, goalPart, goal, _ => true)!;
        var line = _lakes.GoRound(DrawLine(start, goal, parts), (from, to) => !_land.Crosses(from, to, piece => piece.IsCoast));
        return Route.Through(parts.Select(part => _parts[part].Province), line);
    }

    /// <summary>The province that is nearest on foot; nothing if water or closed land parts them all from the start.</summary>
    /// <param name="isGoal">Tells the provinces that are meant. Only their mainland counts.</param>
    public int? FindNearest(int startPart, Func<int, bool> isGoal, Func<int, bool> isOpen)
    {
        var frontier = Frontier<int>.At(startPart, Start, _parts.Count);
        while (frontier.TryPass(out var part))
        {
            var province = _parts[part].Province;
            if (IsMainland(part) && isGoal(province))
                return province;
            foreach (var way in _ways[part])
            {
                var km = frontier.KmTo(part) + way.Km;
                if (km < frontier.KmTo(way.Part) && _parts[way.Part].Province is var next && (isOpen(next) || isGoal(next)))
                    frontier.Reach(way.Part, km, part, 0);
            }
        }
        return null;
    }

    /// <summary>
    /// The provinces to whose mainland an army comes on foot: through open ones, and into closed ones, but not through them.
    /// </summary>
    public HashSet<int> FindAll(int startPart, Func<int, bool> isOpen)
    {
        HashSet<int> parts = [startPart], provinces = [];
        var open = new Stack<int>(parts);
        while (open.TryPop(out var part))
        {
            var province = _parts[part].Province;
            if (part == startPart || IsMainland(part))
                provinces.Add(province);
            var goesOn = part == startPart || isOpen(province);
            foreach (var way in _ways[part])
            {
                if ((goesOn || _parts[way.Part].Province == province) && parts.Add(way.Part))
                    open.Push(way.Part);
            }
        }
        return provinces;
    }

    /// <summary>Whether the centre of the province lies on the part.</summary>
    private bool IsMainland(int part) => _provinces[_parts[part].Province].Parts[0] == _parts[part];

    private List<int>? FindParts(int start, int goal, MapPoint goalPoint, Func<int, bool> isOpen)
    {
        var frontier = Frontier<int>.At(start, Start, _parts.Count);
        while (frontier.TryPass(out var part) && part != goal)
        {
            foreach (var way in _ways[part])
            {
                var km = frontier.KmTo(part) + way.Km;
                if (km < frontier.KmTo(way.Part) && isOpen(_parts[way.Part].Province))
                    frontier.Reach(way.Part, km, part, Haste * Globe.RoughKm(_centres[way.Part], goalPoint));
            }
        }
        if (!float.IsFinite(frontier.KmTo(goal)))
            return null;

        var found = new List<int>();
        for (var part = goal; part != Start; part = frontier.StepTo(part))
            found.Add(part);
        found.Reverse();
        return found;
    }

    private List<MapPoint> DrawLine(MapPoint start, MapPoint goal, List<int> parts)
    {
        var corridor = new HashSet<int>(parts);
        Func<LandIndex.Piece, bool> isWall = piece => piece.IsCoast || !corridor.Contains(piece.PartA) || !corridor.Contains(piece.PartB);
        Func<MapPoint, MapPoint, bool> isClear = (from, to) => StaysInside(from, to, corridor, isWall);

        var line = new List<MapPoint> { start };
        for (var i = 0; i + 1 < parts.Count; i++)
        {
            var way = _ways[parts[i]].Where(way => way.Part == parts[i + 1]).MinBy(way => way.Km);
            WalkTo(way.Gate, parts[i]);
            if (way.Beyond != way.Gate)
                line.Add(way.Beyond);
        }
        WalkTo(goal, parts[^1]);
        return Taut.Pull(line, isClear);

        void WalkTo(MapPoint next, int part)
        {
            if (!isClear(line[^1], next))
                FollowBorder(line, next, _parts[part].Rings(Detail.Close)[0]);
            line.Add(next);
        }
    }

    private bool StaysInside(MapPoint from, MapPoint to, HashSet<int> corridor, Func<LandIndex.Piece, bool> isWall)
    {
        // The ends may lie on a border themselves, so some twenty metres there do not count.
        const float Margin = 5e-7f;
        var length = from.PlaneDistance(to);
        if (length <= 2 * Margin)
            return true;
        return !Route.PassesMapEdge(from, to)
            && corridor.Contains(_land.PartAt(from.Towards(to, 0.5f)))
            && !_land.Crosses(from.Towards(to, Margin / length), to.Towards(from, Margin / length), isWall);
    }

    /// <summary>Leads along the edge of a part whose shape bars the straight way, the shorter way round.</summary>
    private static void FollowBorder(List<MapPoint> line, MapPoint goal, MapPoint[] ring)
    {
        var first = Nearest(ring, line[^1]);
        var last = Nearest(ring, goal);
        var forward = (last - first + ring.Length) % ring.Length;
        var step = Length(ring, first, forward, 1) <= Length(ring, first, ring.Length - forward, -1) ? 1 : -1;
        for (var i = first; i != last; i = (i + step + ring.Length) % ring.Length)
            line.Add(ring[i]);
        line.Add(ring[last]);
    }

    private static double Length(MapPoint[] ring, int first, int steps, int direction)
    {
        double length = 0;
        for (int i = first, left = steps; left > 0; left--)
        {
            var next = (i + direction + ring.Length) % ring.Length;
            length += ring[i].PlaneDistance(ring[next]);
            i = next;
        }
        return length;
    }

    private static int Nearest(MapPoint[] ring, MapPoint point)
    {
        var nearest = 0;
        for (var i = 1; i < ring.Length; i++)
        {
            if (ring[i].PlaneDistanceSquared(point) < ring[nearest].PlaneDistanceSquared(point))
                nearest = i;
        }
        return nearest;
    }

    private Way[][] FindWays(World world, EdgeBorder[] edgeBorders)
    {
        var gates = new Dictionary<(int, int), (MapPoint Point, float Detour)>();
        foreach (var arc in world.Arcs)
        {
            if (!arc.IsCoast && arc.PartA != arc.PartB)
                ChooseGate(arc, gates);
        }
        var ways = _parts.Select(_ => new List<Way>()).ToArray();
        foreach (var ((a, b), (gate, _)) in gates)
            Connect(a, gate, b, gate);
        foreach (var border in edgeBorders)
            Connect(border.EastPart, border.East, border.WestPart, border.West);
        foreach (var crossing in world.Crossings)
        {
            if (world.PartAt(crossing.From) is { } one && world.PartAt(crossing.To) is { } other)
                Connect(one.Index, crossing.From, other.Index, crossing.To);
            else
                Log.Warning($"The crossing of {crossing.Name} does not begin and end on land.");
        }
        return [.. ways.Select(list => list.ToArray())];

        void Connect(int a, MapPoint gateOfA, int b, MapPoint gateOfB)
        {
            var km = Globe.RoughKm(_centres[a], gateOfA) + Globe.RoughKm(gateOfB, _centres[b]);
            ways[a].Add(new Way(b, gateOfA, gateOfB, km));
            ways[b].Add(new Way(a, gateOfB, gateOfA, km));
        }
    }

    /// <summary>
    /// Takes the dry point of the border that lies best between the two centres. A border that runs through a lake
    /// from end to end has none and cannot be crossed.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void ChooseGate(BorderArc arc, Dictionary<(int, int), (MapPoint Point, float Detour)> gates)
    {
        // Long straight borders offer a place to cross every forty km or so.
        const float PlaceEvery = 0.001f;
        var sides = (Math.Min(arc.PartA, arc.PartB), Math.Max(arc.PartA, arc.PartB));
        var best = gates.TryGetValue(sides, out var known) ? known : (Point: MapPoint.None, Detour: float.PositiveInfinity);
        var line = arc.Points(Detail.Close);
        for (var i = 1; i < line.Length; i++)
        {
            var places = 1 + (int)(line[i - 1].PlaneDistance(line[i]) / PlaceEvery);
            for (var place = 0; place < places; place++)
            {
                var point = line[i - 1].Towards(line[i], (place + 0.5f) / places);
                var detour = _centres[arc.PartA].PlaneDistance(point) + _centres[arc.PartB].PlaneDistance(point);
                if (detour < best.Detour && !_lakes.Cover(point))
                    best = (point, detour);
            }
        }
        if (best.Detour < float.PositiveInfinity)
            gates[sides] = best;
    }
}
