using System.Collections.Concurrent;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Paints trees one by one.</summary>
internal static class WoodPainter
{
    private const float FirstNearness = 2.2f;
    private const float FullNearness = 3.4f;

    private static readonly ConcurrentDictionary<float, SKImage[]> _trees = [];

    public static void Paint(SKCanvas canvas, LandScene scene)
    {
        var view = scene.View;
        if (view.Nearness < FirstNearness || scene.Ground is not { } ground)
            return;
        var alpha = Math.Clamp((view.Nearness - FirstNearness) / (FullNearness - FirstNearness), 0, 1);
        using var paint = new SKPaint { Color = SKColors.White.Fade(alpha) };
        var trees = _trees.GetOrAdd(view.PixelScale, scale => [.. Enumerable.Range(0, Woods.Kinds).Select(kind => Draw(kind, scale))]);
        canvas.Save();
        canvas.SetMatrix(SKMatrix.Identity);
        var level = Math.Max(0, (int)MathF.Round(MathF.Log2(view.Nearness)));
        foreach (var square in scene.Shapes.Woods.In(scene.Area, level, ground))
        {
            foreach (var (place, kind) in square)
            {
                var (tree, pixel) = (trees[kind], view.ToPicture(place));
                canvas.DrawImage(tree, MathF.Round(pixel.X - tree.Width / 2f), MathF.Round(pixel.Y - tree.Height / 2f), paint);
            }
        }
        canvas.Restore();
    }

    private static SKImage Draw(int kind, float scale)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)(20 * scale), (int)(20 * scale)));
        surface.Canvas.Scale(scale);
        var radius = 2.7f + kind * 0.5f;
        using var paint = Paints.Fill(new SKColor(8, 18, 22, 105));
        surface.Canvas.DrawOval(11.2f, 12.3f, radius + 0.5f, radius * 0.7f, paint);
        paint.Color = new SKColor(0x23, 0x4A, 0x30, 205);
        surface.Canvas.DrawCircle(9.5f, 9.8f, radius, paint);
        paint.Color = new SKColor(0xA9, 0xC8, 0x78, 120);
        surface.Canvas.DrawCircle(8.6f, 8.6f, radius * 0.52f, paint);
        return surface.Snapshot();
    }
}
