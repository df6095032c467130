using Avalonia;
using Avalonia.Media;
using Avalonia.Platform;
using Avalonia.Rendering.SceneGraph;
using Avalonia.Skia;
using Kestrava.Engine;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Draws one frame of the map with Skia. The window may call it on its own thread and more than once.</summary>
internal sealed class MapDrawing(Rect bounds, LandPicture land, MapMoment moment, SKPicture overlay) : ICustomDrawOperation
{
    // Pixels by which the picture moves for each unit of a shake.
    private const float PixelsPerShake = 4;

    private readonly MapView _view = moment.View;
    private readonly SKMatrix _shake = ShakeOf(moment);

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
        canvas.SetMatrix(SKMatrix.CreateTranslation(MathF.Round(corner.X), MathF.Round(corner.Y)).PreConcat(_shake));
        // The window swallows whatever goes wrong here without a word.
        Guarded.Run(() =>
        {
            land.Draw(canvas, _view);
            canvas.DrawPicture(overlay);
        });
        canvas.Restore();
    }

    public void Dispose() => overlay.Dispose();

    private static SKMatrix ShakeOf(MapMoment moment)
    {
        var (shake, view) = (moment.Map.Camera.Shake, moment.View);
        if (!shake.IsRunning)
            return SKMatrix.Identity;
        var unit = PixelsPerShake * moment.PixelScale;
        return SKMatrix.CreateTranslation(shake.Offset.X * unit, shake.Offset.Y * unit)
            .PreConcat(SKMatrix.CreateRotationDegrees(shake.Angle, view.Width / 2, view.Height / 2));
    }
}
