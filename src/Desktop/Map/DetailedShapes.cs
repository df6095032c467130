using Kestrava.Engine;
using Kestrava.Engine.Geography;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// The shapes in one level of detail, each made when it first comes into view and never changed. Several threads may
/// ask at once; at worst, both make the same shape.
/// </summary>
internal sealed class DetailedShapes(World world, Detail detail, bool isRoughened = false)
{
    // Lengths on the plane. What is longer was drawn with a ruler, by treaty, and stays straight.
    private const float ShortestToBend = 0.6f;
    private const float LongestToBend = 26;
    private const float Bend = 0.17f;

    private readonly SKPath?[] _provinces = new SKPath?[world.Provinces.Count];
    private readonly SKPoint[]?[] _arcs = new SKPoint[]?[world.Arcs.Count];
    private SKPath? _lakes;

    public int ProvinceCount => _provinces.Length;

    public int ArcCount => _arcs.Length;

    public SKPath Lakes => _lakes ??= MakeLakes();

    public SKPath Province(int index) => _provinces[index] ??= Land(world.Provinces[index].Parts);

    public SKPoint[] Arc(int index) => _arcs[index] ??= MakeArc(index);

    /// <summary>The largest piece of a province, without its islands.</summary>
    public SKPath MainRegion(int province) => Land(world.Provinces[province].Parts.Take(1));

    /// <summary>Some pieces as one area. It is put together from the very lines that are drawn as its borders, so that no gap can show between them.</summary>
    public SKPath Land(IEnumerable<LandPart> parts)
    {
        var path = new SKPath { FillType = SKPathFillType.EvenOdd };
        var points = new List<SKPoint>();
        foreach (var ring in parts.SelectMany(part => part.RingArcs))
        {
            points.Clear();
            foreach (var reference in ring)
            {
                var line = Arc(BorderArc.IndexOf(reference));
                points.AddRange(reference < 0 ? line.AsEnumerable().Reverse() : line);
            }
            path.AddPoly([.. points], close: true);
        }
        return path;
    }

    private SKPath MakeLakes()
    {
        var path = new SKPath { FillType = SKPathFillType.EvenOdd };
        for (var i = 0; i < world.Lakes.Count; i++)
            path.AddPoly(Refine(MapPlane.From([.. world.Lakes[i], world.Lakes[i][0]]), i), close: true);
        return path;
    }

    private SKPoint[] MakeArc(int index) => Refine(MapPlane.From(world.Arcs[index].Points(detail)), index);

    /// <summary>
    /// Seen from near, the stored points lie so far apart that coasts look cut out with scissors. Small bends between
    /// them, the same ones each time, mend that.
    /// </summary>
    private SKPoint[] Refine(SKPoint[] line, int seed)
    {
        if (!isRoughened)
            return line;
        var chance = new RandomSource(seed);
        var bent = new List<SKPoint>(line.Length * 4) { line[0] };
        for (var i = 1; i < line.Length; i++)
            AddBent(bent, line[i - 1], line[i], chance);
        return [.. bent];
    }

    private static void AddBent(List<SKPoint> line, SKPoint from, SKPoint to, RandomSource chance)
    {
        var way = to - from;
        if (way.Length is > ShortestToBend and < LongestToBend)
        {
            var shift = chance.Range(-Bend, Bend);
            var middle = new SKPoint((from.X + to.X) / 2 - way.Y * shift, (from.Y + to.Y) / 2 + way.X * shift);
            AddBent(line, from, middle, chance);
            AddBent(line, middle, to, chance);
        }
        else
        {
            line.Add(to);
        }
    }
}
