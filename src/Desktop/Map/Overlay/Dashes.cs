using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// Thin dashed lines, all drawn in one go. Skia's own dashes take ten times as long, and hundreds of armies may be on
/// their way.
/// </summary>
internal sealed class Dashes(SKRect area, float length, float gap)
{
    private static readonly SKColor _shadow = Colours.Edge.WithAlpha(150);

    private readonly List<SKPoint> _ends = [];

    /// <summary>Adds a line from its first point to its last; the pattern begins at the first.</summary>
    public void Add(SKPoint[] line)
    {
        var start = 0f;
        for (var i = 1; i < line.Length; i++)
        {
            var distance = SKPoint.Distance(line[i - 1], line[i]);
            if (distance > 0)
                AddLeg(line[i - 1], line[i], distance, start);
            start += distance;
        }
    }

    /// <summary>Draws all that was added, with a shadow that keeps it visible on light ground.</summary>
    public void Paint(SKCanvas canvas, SKColor colour)
    {
        SKPoint[] ends = [.. _ends];
        // Without a width, lines are one pixel wide and quickest.
        using var line = Paints.Line(_shadow, 0);
        canvas.Save();
        canvas.Translate(1, 1);
        canvas.DrawPoints(SKPointMode.Lines, ends, line);
        canvas.Restore();
        line.Color = colour;
        canvas.DrawPoints(SKPointMode.Lines, ends, line);
    }

    private void AddLeg(SKPoint from, SKPoint to, float distance, float start)
    {
        var box = new SKRect(from.X, from.Y, to.X, to.Y).Standardized;
        if (!box.IntersectsWithInclusive(area))
            return;
        var step = new SKPoint((to.X - from.X) / distance, (to.Y - from.Y) / distance);
        // The dash that the last leg has begun goes on around the corner.
        for (var dash = -(start % (length + gap)); dash < distance; dash += length + gap)
        {
            var (first, last) = (Math.Max(0, dash), Math.Min(distance, dash + length));
            if (first >= last)
                continue;
            _ends.Add(new SKPoint(from.X + step.X * first, from.Y + step.Y * first));
            _ends.Add(new SKPoint(from.X + step.X * last, from.Y + step.Y * last));
        }
    }
}
