using Kestrava.Engine.Geography;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Paints the sea, with a measure for the oceans and a glow around the land.</summary>
internal static class SeaPainter
{
    // The glow is made of hair lines in small pictures that are then stretched: quick, and soft.
    private const int NarrowShrink = 5;
    private const int BroadShrink = 3 * NarrowShrink;

    private static readonly SKColor _shallows = new(0x8C, 0xC4, 0xDC);

    public static void Paint(SKCanvas canvas, LandScene scene)
    {
        canvas.Clear(scene.Content.Water);
        PaintGrid(canvas, scene.Area, _shallows.WithAlpha(14));
        WavePainter.Paint(canvas, scene);
        PaintShallows(canvas, scene);
        BoatPainter.Paint(canvas, scene);
    }

    /// <summary>Faint lines every 15 degrees give the empty oceans a measure.</summary>
    public static void PaintGrid(SKCanvas canvas, SKRect area, SKColor colour)
    {
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, Color = colour };
        for (var longitude = -180; longitude <= 180; longitude += 15)
        {
            var x = MapPlane.From(MapPoint.FromDegrees(longitude, 0)).X;
            canvas.DrawLine(x, area.Top, x, area.Bottom, paint);
        }
        for (var latitude = -75; latitude <= 75; latitude += 15)
        {
            var y = MapPlane.From(MapPoint.FromDegrees(0, latitude)).Y;
            canvas.DrawLine(area.Left, y, area.Right, y, paint);
        }
    }

    private static void PaintShallows(SKCanvas canvas, LandScene scene)
    {
        var (narrow, broad) = (NarrowShrink * scene.View.PixelScale, BroadShrink * scene.View.PixelScale);
        using var outer = PaintSmall(scene, broad, _shallows.WithAlpha(34), null, 0);
        using var glow = PaintSmall(scene, narrow, _shallows.WithAlpha(44), outer, broad);
        DrawStretched(canvas, glow, scene.View, narrow);
    }

    private static SKImage PaintSmall(LandScene scene, float shrink, SKColor colour, SKImage? below, float belowShrink)
    {
        var view = scene.View;
        var small = view with { Scale = view.Scale / shrink, Width = view.Width / shrink, Height = view.Height / shrink };
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(small.Width), (int)MathF.Ceiling(small.Height)));
        using var pen = scene.Pen(colour, 0);
        surface.Canvas.Concat(small.Matrix);
        if (below is not null)
            DrawStretched(surface.Canvas, below, view, belowShrink);
        surface.Canvas.DrawPath(scene.Lines.Coast, pen);
        return surface.Snapshot();
    }

    private static void DrawStretched(SKCanvas canvas, SKImage small, MapView view, float shrink)
    {
        var size = shrink / view.Scale;
        var covered = SKRect.Create(view.Area.Left, view.Area.Top, small.Width * size, small.Height * size);
        canvas.DrawImage(small, covered, new SKSamplingOptions(SKFilterMode.Linear));
    }
}
