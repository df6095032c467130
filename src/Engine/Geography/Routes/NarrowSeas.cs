using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Kestrava.Engine.Geography;

/// <summary>Knows which provinces face each other over a narrow sea: from port to port, troops can be shipped across.</summary>
internal sealed class NarrowSeas
{
    private const float WidestKm = 250;

    // How closely a coast is looked at. The sea may be so much narrower than it seems.
    private const float KmBetweenLooks = 40;

    // The line of sight begins and ends off the beach, not on it.
    private const float KmOffBeach = 5;

    private readonly List<int>?[] _beyond;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public NarrowSeas(World world, LandIndex land)
    {
        _beyond = new List<int>?[world.Provinces.Count];
        var coasts = new CloseNeighbours<View>(WidestKm);
        foreach (var province in world.Provinces)
        {
            if (!province.CanHavePort)
                continue;
            foreach (var place in LookAlongCoast(world, province))
                coasts.Add(new View(province.Index, place), place);
        }
        foreach (var ((one, other), (from, to)) in FindNearest(coasts.Pairs))
        {
            if (world.Provinces[one].Neighbours.Contains(other) || !IsOpen(from, to, land))
                continue;
            (_beyond[one] ??= []).Add(other);
            (_beyond[other] ??= []).Add(one);
        }
    }

    public IReadOnlyList<int> Beyond(int province) => _beyond[province] ?? [];

    /// <summary>For each two provinces the places at which they come closest.</summary>
    private static Dictionary<(int, int), (MapPoint From, MapPoint To)> FindNearest(List<(View, View)> pairs)
    {
        var nearest = new Dictionary<(int, int), (MapPoint From, MapPoint To)>();
        foreach (var (one, other) in pairs)
        {
            if (one.Province == other.Province)
                continue;
            ref var known = ref CollectionsMarshal.GetValueRefOrAddDefault(nearest, (one.Province, other.Province), out var isKnown);
            if (!isKnown || Globe.RoughKm(one.Place, other.Place) < Globe.RoughKm(known.From, known.To))
                known = (one.Place, other.Place);
        }
        return nearest;
    }

    private static IEnumerable<MapPoint> LookAlongCoast(World world, ProvinceShape province)
    {
        MapPoint? last = null;
        foreach (var reference in province.Parts[0].RingArcs[0])
        {
            var arc = world.Arcs[BorderArc.IndexOf(reference)];
            if (!arc.IsCoast || arc.IsMapEdge)
                continue;
            foreach (var place in arc.Points(Detail.Close).ToArray())
            {
                if (last is { } before && Globe.IsRoughlyWithin(before, place, KmBetweenLooks))
                    continue;
                last = place;
                yield return place;
            }
        }
    }

    private static bool IsOpen(MapPoint from, MapPoint to, LandIndex land)
    {
        if (Route.PassesMapEdge(from, to))
            return false;
        var share = Math.Min(0.4f, KmOffBeach / Math.Max(Globe.RoughKm(from, to), 1));
        return !land.Crosses(from.Towards(to, share), to.Towards(from, share), piece => piece.IsCoast);
    }

    private readonly record struct View(int Province, MapPoint Place);
}
