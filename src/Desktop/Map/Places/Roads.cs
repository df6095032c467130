using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>The roads between the towns of neighbouring provinces. Each is laid out when it first comes into view.</summary>
internal sealed class Roads
{
    // Plane units of common border that deserve a road.
    private const float ShortestBorder = 30;

    private const int Looks = 12;

    private readonly MapShapes _shapes;
    private readonly List<Road> _roads;

    public Roads(MapShapes shapes)
    {
        _shapes = shapes;
        _roads = [.. FindCrossings(shapes)];
    }

    /// <summary>The roads of which some may be seen in a part of the plane.</summary>
    public IEnumerable<SKPath> In(SKRect area)
    {
        foreach (var road in _roads)
        {
            if (road.Box.IntersectsWithInclusive(area))
                yield return road.Line ??= LayOut(road);
        }
    }

    /// <summary>The middle of the longest border between each two provinces, if that is long enough or the best that one has.</summary>
    private static IEnumerable<Road> FindCrossings(MapShapes shapes)
    {
        var borders = new Dictionary<(int, int), (float Length, SKPoint Middle)>();
        var longest = new float[shapes.Centres.Length];
        var detail = shapes.For(0);
        for (var i = 0; i < detail.ArcCount; i++)
        {
            var arc = shapes.World.Arcs[i];
            if (arc.IsCoast || arc.ProvinceA == arc.ProvinceB)
                continue;
            var line = detail.Arc(i);
            var length = line.Zip(line.Skip(1), SKPoint.Distance).Sum();
            var pair = (Math.Min(arc.ProvinceA, arc.ProvinceB), Math.Max(arc.ProvinceA, arc.ProvinceB));
            if (borders.TryGetValue(pair, out var known) && known.Length >= length)
                continue;
            borders[pair] = (length, MiddleOf(line));
            foreach (var province in new[] { pair.Item1, pair.Item2 })
                longest[province] = Math.Max(longest[province], length);
        }
        foreach (var ((a, b), (length, middle)) in borders)
        {
            if (length > ShortestBorder || length == longest[a] || length == longest[b])
                yield return new Road(a, b, middle, SKRect.Union(shapes.ProvinceBoxes[a], shapes.ProvinceBoxes[b]));
        }
    }

    private static SKPoint MiddleOf(SKPoint[] line)
    {
        if (line.Length > 2)
            return line[line.Length / 2];
        return new SKPoint((line[0].X + line[^1].X) / 2, (line[0].Y + line[^1].Y) / 2);
    }

    private SKPath LayOut(Road road)
    {
        var path = new SKPath();
        var (start, end) = (_shapes.Towns.Place(road.From), _shapes.Towns.Place(road.To));
        // One direction at the border, so that the two halves make one road.
        var way = end - start;
        var reach = 0.25f * MathF.Min(SKPoint.Distance(start, road.Border), SKPoint.Distance(road.Border, end)) / MathF.Max(way.Length, 1);
        var passing = new SKPoint(way.X * reach, way.Y * reach);
        if (Wind(start, road.Border, passing, road.From * 31 + road.To) is not { } first || Wind(end, road.Border, new SKPoint(-passing.X, -passing.Y), road.To * 17 + road.From) is not { } second)
            return path;
        path.MoveTo(start);
        path.CubicTo(first.One, first.Two, road.Border);
        path.MoveTo(end);
        path.CubicTo(second.One, second.Two, road.Border);
        return path;
    }

    /// <summary>The handles of a bend between a town and the border, the same each time; nothing if it would lead through water.</summary>
    private (SKPoint One, SKPoint Two)? Wind(SKPoint from, SKPoint to, SKPoint passing, int seed)
    {
        var way = to - from;
        foreach (var bend in new[] { Noise.Chance(seed, 1, 21) - 0.5f, 0.5f - Noise.Chance(seed, 1, 21), 0 })
        {
            var one = new SKPoint(from.X + way.X * 0.33f - way.Y * bend * 0.45f, from.Y + way.Y * 0.33f + way.X * bend * 0.45f);
            var two = to - passing;
            if (IsDry(from, one, two, to))
                return (one, two);
        }
        return null;
    }

    private bool IsDry(SKPoint from, SKPoint one, SKPoint two, SKPoint to)
    {
        for (var i = 1; i < Looks; i++)
        {
            var t = (float)i / Looks;
            var u = 1 - t;
            var (a, b, c, d) = (u * u * u, 3 * u * u * t, 3 * u * t * t, t * t * t);
            var place = new SKPoint(
                a * from.X + b * one.X + c * two.X + d * to.X,
                a * from.Y + b * one.Y + c * two.Y + d * to.Y);
            if (!_shapes.World.IsLand(MapPlane.ToMap(place)))
                return false;
        }
        return true;
    }

    private sealed record Road(int From, int To, SKPoint Border, SKRect Box)
    {
        public SKPath? Line { get; set; }
    }
}
