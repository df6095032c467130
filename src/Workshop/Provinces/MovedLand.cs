using System.Text.Json;
using Kestrava.Engine.Geography;

namespace Kestrava.Workshop.Provinces;

/// <summary>
/// Which province holds each piece of land after some have been moved. The shapes of the world never change, so this is
/// known to nobody but the tool. Islands follow their mainland unless they were moved by themselves.
/// </summary>
/// <param name="world">The land as it was.</param>
/// <param name="fixedProvinces">Provinces that the game knows by their numbers: they neither gain nor lose land.</param>
public sealed class MovedLand(World world, IReadOnlySet<int> fixedProvinces)
{
    private Dictionary<int, int> _holders = [];

    /// <summary>Grows with every change.</summary>
    public int Version { get; private set; }

    /// <summary>What leads from the land as it was to what it is now.</summary>
    public IEnumerable<LandJoin> Joins => _holders.OrderBy(move => move.Key).Select(move =>
        new LandJoin(Degrees.Of(PointOn(world.Parts[move.Key])), Degrees.Of(world.Provinces[move.Value].Centre)));

    /// <summary>The provinces that have gained land.</summary>
    public IEnumerable<int> Grown => _holders.Values.Distinct();

    public int HolderOf(LandPart piece) =>
        _holders.TryGetValue(piece.Index, out var holder) || _holders.TryGetValue(MainlandOf(piece.Province).Index, out holder)
            ? holder
            : piece.Province;

    public bool HasLand(int province) =>
        province > 0 && province < world.Provinces.Count && (!_holders.ContainsKey(MainlandOf(province).Index) || _holders.ContainsValue(province));

    public bool IsFixed(int province) => fixedProvinces.Contains(province);

    public IReadOnlyList<LandPart> PiecesOf(int province) => [.. world.Parts.Where(piece => HolderOf(piece) == province)];

    /// <summary>The pieces with a common border, in the order met along the own one.</summary>
    public IEnumerable<LandPart> NeighboursOf(LandPart piece) => piece.RingArcs
        .SelectMany(ring => ring)
        .Select(reference => world.Arcs[BorderArc.IndexOf(reference)])
        .Where(arc => !arc.IsCoast)
        .Select(arc => world.Parts[arc.PartA == piece.Index ? arc.PartB : arc.PartA])
        .Distinct();

    /// <summary>Gives a piece to another province. False if it belongs there already, or if one of the two must stay as it is.</summary>
    public bool Move(LandPart piece, int province)
    {
        if (HolderOf(piece) == province || !HasLand(province) || IsFixed(province) || IsFixed(piece.Province))
            return false;
        _holders.Remove(piece.Index);
        if (HolderOf(piece) != province)
            _holders[piece.Index] = province;
        Version++;
        return true;
    }

    /// <summary>Begins anew with these joins. Those that the world already has are left out.</summary>
    /// <exception cref="JsonException">One of them leads into the sea; nothing has changed then.</exception>
    public void Restore(IEnumerable<LandJoin> joins)
    {
        var holders = new Dictionary<int, int>();
        foreach (var join in joins)
        {
            var (piece, province) = (PieceAt(join.Piece), PieceAt(join.Province).Province);
            if (piece.Province != province)
                holders[piece.Index] = province;
        }
        _holders = holders;
        Version++;
    }

    private LandPart MainlandOf(int province) => world.Provinces[province].Parts[0];

    private LandPart PieceAt(Degrees place) => world.PartAt(place.ToMap()) ?? throw new JsonException($"A join leads to {place}, where there is no land.");

    /// <summary>The middle of the broadest place, found on some lines across the piece.</summary>
    private MapPoint PointOn(LandPart piece)
    {
        const int Lines = 15;
        var centre = world.Provinces[piece.Province].Centre;
        if (piece.Contains(centre))
            return centre;
        var best = (Width: 0f, Middle: piece.Box.Centre);
        for (var line = 1; line <= Lines; line++)
        {
            var y = float.Lerp(piece.Box.Bottom, piece.Box.Top, line / (Lines + 1f));
            var shores = piece.Rings(Detail.Close).SelectMany(ring => CrossingsAt(ring, y)).Order().Chunk(2);
            foreach (var shore in shores.Where(shore => shore.Length == 2 && shore[1] - shore[0] > best.Width))
                best = (shore[1] - shore[0], new MapPoint((shore[0] + shore[1]) / 2, y));
        }
        return best.Middle;
    }

    private static IEnumerable<float> CrossingsAt(MapPoint[] ring, float y)
    {
        var from = ring[^1];
        foreach (var to in ring)
        {
            if (from.Y > y != to.Y > y)
                yield return from.Towards(to, (y - from.Y) / (to.Y - from.Y)).X;
            from = to;
        }
    }
}
