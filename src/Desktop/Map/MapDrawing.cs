using Avalonia;
using Avalonia.Media;
using Avalonia.Platform;
using Avalonia.Rendering.SceneGraph;
using Avalonia.Skia;
using Kestrava.Engine;

namespace Kestrava.Desktop.Map;

/// <summary>Draws one frame of the map with Skia. The window may call it on its own thread and more than once.</summary>
internal sealed class MapDrawing(Rect bounds, LandPicture land, MapFrame frame, float pixelScale) : ICustomDrawOperation
{
    public Rect Bounds => bounds;

    public bool Equals(ICustomDrawOperation? other) => false;

    public bool HitTest(Point point) => false;

    public void Render(ImmediateDrawingContext context)
    {
        if (context.TryGetFeature<ISkiaSharpApiLeaseFeature>() is not { } feature)
            return;
        using var lease = feature.Lease();
        var canvas = lease.SkCanvas;
        canvas.Save();
        canvas.ClipRect(SkiaSharp.SKRect.Create((float)bounds.Width, (float)bounds.Height));
        canvas.Scale(1 / pixelScale);
        // The window swallows whatever goes wrong here without a word.
        Guarded.Run(() =>
        {
            land.Draw(canvas, frame.View);
            FramePainter.Paint(canvas, frame);
        });
        canvas.Restore();
    }

    public void Dispose()
    {
    }
}
