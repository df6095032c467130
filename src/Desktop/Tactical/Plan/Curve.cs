using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Soft lines through points, as water and roads run.</summary>
internal static class Curve
{
    /// <summary>A line that runs through all points without a corner.</summary>
    public static SKPath Through(IReadOnlyList<SKPoint> points)
    {
        var path = new SKPath();
        path.MoveTo(points[0]);
        for (var i = 0; i + 1 < points.Count; i++)
        {
            var (before, from, to, after) = (points[Math.Max(i - 1, 0)], points[i], points[i + 1], points[Math.Min(i + 2, points.Count - 1)]);
            path.CubicTo(from + Part(to - before), to - Part(after - from), to);
        }
        return path;

        static SKPoint Part(SKPoint way) => new(way.X / 6, way.Y / 6);
    }

    /// <summary>Takes the zigzag out of a way from cell to cell.</summary>
    public static List<SKPoint> Calm(IReadOnlyList<SKPoint> points)
    {
        var calm = points.ToList();
        for (var i = 1; i + 1 < points.Count; i++)
            calm[i] = new SKPoint(Mean(i, point => point.X), Mean(i, point => point.Y));
        return calm;

        float Mean(int i, Func<SKPoint, float> part) => (part(points[i - 1]) + 2 * part(points[i]) + part(points[i + 1])) / 4;
    }
}
