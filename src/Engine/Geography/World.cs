namespace Kestrava.Engine.Geography;

/// <summary>
/// The shapes of the whole world: loaded once, never changed, readable from any thread. The index of a province
/// is its position, for ever; province 0 is an empty entry that stands for "none".
/// </summary>
public sealed class World
{
    public World(
        IReadOnlyList<ProvinceShape> provinces,
        IReadOnlyList<BorderArc> arcs,
        IReadOnlyList<MapPoint[]> lakes,
        SeaGrid sea)
    {
        Provinces = provinces;
        Parts = provinces.SelectMany(province => province.Parts).OrderBy(part => part.Index).ToArray();
        Arcs = arcs;
        Lakes = lakes;
        Sea = sea;
        foreach (var arc in arcs)
            arc.SetProvinces(ProvinceOf(arc.PartA), ProvinceOf(arc.PartB));
        foreach (var province in provinces)
        {
            province.Box = province.Parts.Aggregate(MapBox.Empty, (box, part) => box.Add(part.Box));
            province.Neighbours = FindNeighbours(province);
        }
    }

    public IReadOnlyList<ProvinceShape> Provinces { get; }

    /// <summary>The connected pieces of all provinces.</summary>
    public IReadOnlyList<LandPart> Parts { get; }

    public IReadOnlyList<BorderArc> Arcs { get; }

    /// <summary>The shores of the great lakes, which lie over the provinces around them.</summary>
    public IReadOnlyList<MapPoint[]> Lakes { get; }

    public SeaGrid Sea { get; }

    private int ProvinceOf(int part) => part == BorderArc.Sea ? BorderArc.Sea : Parts[part].Province;

    private int[] FindNeighbours(ProvinceShape province)
    {
        var found = new List<int>();
        foreach (var reference in province.Parts.SelectMany(part => part.RingArcs).SelectMany(ring => ring))
        {
            var arc = Arcs[reference < 0 ? ~reference : reference];
            var other = arc.ProvinceA == province.Index ? arc.ProvinceB : arc.ProvinceA;
            if (other != BorderArc.Sea && other != province.Index && !found.Contains(other))
                found.Add(other);
        }
        return [.. found];
    }
}
