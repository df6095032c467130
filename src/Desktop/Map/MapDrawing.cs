using Avalonia;
using Kestrava.Desktop.Pictures;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>One frame of the map.</summary>
internal sealed class MapDrawing(Rect bounds, LandPicture land, MapMoment moment, SKPicture overlay) : PixelDrawing(bounds)
{
    // Pixels by which the picture moves for each unit of a shake.
    private const float PixelsPerShake = 4;

    private readonly MapView _view = moment.View;
    private readonly SKMatrix _shake = ShakeOf(moment);

    public override void Dispose() => overlay.Dispose();

    protected override void Draw(SKCanvas canvas)
    {
        canvas.Concat(_shake);
        land.Draw(canvas, _view);
        canvas.DrawPicture(overlay);
    }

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
