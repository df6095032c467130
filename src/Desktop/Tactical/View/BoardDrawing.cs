using Avalonia;
using Kestrava.Desktop.Pictures;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>One frame of a battle.</summary>
internal sealed class BoardDrawing(Rect bounds, SKPicture frame) : PixelDrawing(bounds)
{
    public override void Dispose() => frame.Dispose();

    protected override void Draw(SKCanvas canvas) => canvas.DrawPicture(frame);
}
