using Kestrava.Desktop.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

internal static class ScaledStamp
{
    /// <summary>A small picture whose bounds and drawing are given in units of the board.</summary>
    public static Stamp Paint(SKRect bounds, float scale, Action<SKCanvas> paint) =>
        Stamp.Paint(new SKRect(bounds.Left * scale, bounds.Top * scale, bounds.Right * scale, bounds.Bottom * scale), canvas =>
        {
            canvas.Scale(scale);
            paint(canvas);
        });
}
