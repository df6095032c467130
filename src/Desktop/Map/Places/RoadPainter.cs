using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Paints roads as pale lines, broader from near.</summary>
internal static class RoadPainter
{
    private const float BroadNearness = 3;

    private static readonly SKColor _edge = new(0x10, 0x18, 0x20, 46);
    private static readonly SKColor _surface = new(0xF4, 0xEC, 0xD8);

    public static void Paint(SKCanvas canvas, LandScene scene)
    {
        using var all = new SKPath();
        foreach (var road in scene.Shapes.Roads.In(scene.Area))
            all.AddPath(road);
        var isNear = scene.View.Nearness > BroadNearness;
        using var edge = scene.Pen(_edge, isNear ? 4.2f : 2.4f);
        using var surface = scene.Pen(_surface.WithAlpha(isNear ? (byte)120 : (byte)66), isNear ? 2 : 1);
        canvas.DrawPath(all, edge);
        canvas.DrawPath(all, surface);
    }
}
