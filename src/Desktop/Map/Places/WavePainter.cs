using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Paints a few crests on the open sea, so that it is not empty from near.</summary>
internal static class WavePainter
{
    private const float FirstNearness = 0.6f;
    private const float FullNearness = 1.4f;

    // Units of the interface between two places where a crest may be, and the share of them that has one.
    private const float Distance = 46;
    private const float Share = 0.4f;

    private static readonly SKColor _crest = new(0xBF, 0xDD, 0xEA);

    public static void Paint(SKCanvas canvas, LandScene scene)
    {
        var (view, area) = (scene.View, scene.Area);
        if (view.Nearness < FirstNearness)
            return;
        using var crests = new SKPath();
        // They keep to their places while the map moves, and double with the zoom.
        var distance = Distance / MathF.Pow(2, MathF.Round(MathF.Log2(view.Nearness)));
        for (var row = (int)MathF.Floor(area.Top / distance); row * distance < area.Bottom; row++)
        {
            for (var column = (int)MathF.Floor(area.Left / distance); column * distance < area.Right; column++)
            {
                if (Noise.Chance(column, row, 51) < Share)
                    AddCrest(crests, (column + Noise.Chance(column, row, 52)) * distance, (row + Noise.Chance(column, row, 53)) * distance, (7 + 7 * Noise.Chance(column, row, 54)) * view.Unit);
            }
        }
        using var pen = scene.Pen(_crest.Fade(0.11f * Math.Clamp((view.Nearness - FirstNearness) / (FullNearness - FirstNearness), 0, 1)), 1.1f);
        canvas.DrawPath(crests, pen);
    }

    private static void AddCrest(SKPath crests, float x, float y, float reach)
    {
        crests.MoveTo(x - reach, y);
        crests.QuadTo(x - reach / 2, y - reach * 0.35f, x, y);
        crests.QuadTo(x + reach / 2, y - reach * 0.35f, x + reach, y);
    }
}
