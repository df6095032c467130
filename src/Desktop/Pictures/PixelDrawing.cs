using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Rendering.SceneGraph;
using Avalonia.Skia;
using Kestrava.Engine;
using SkiaSharp;

namespace Kestrava.Desktop.Pictures;

/// <summary>One frame of a control that is painted with Skia, in pixels of the screen. The window may draw it on its own thread and more than once.</summary>
internal abstract class PixelDrawing(Rect bounds) : ICustomDrawOperation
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
        canvas.ClipRect(SKRect.Create((float)bounds.Width, (float)bounds.Height));
        // From here on in pixels of the screen, and exactly so: a scale that is nearly 1 would make Skia stretch each picture.
        var corner = canvas.TotalMatrix.MapPoint(SKPoint.Empty);
        canvas.SetMatrix(SKMatrix.CreateTranslation(MathF.Round(corner.X), MathF.Round(corner.Y)));
        // The window swallows whatever goes wrong here without a word.
        Guarded.Run(() => Draw(canvas));
        canvas.Restore();
    }

    public abstract void Dispose();

    /// <summary>The pixels of the screen for each unit of a control.</summary>
    public static float ScaleOf(Visual control) =>
        TopLevel.GetTopLevel(control) is { } window && control.TransformToVisual(window) is { } matrix ? (float)(matrix.M11 * window.RenderScaling) : 1;

    protected abstract void Draw(SKCanvas canvas);
}
