using Avalonia;
using Avalonia.Input;
using Avalonia.Media.Imaging;
using Avalonia.Platform;
using Kestrava.Desktop.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>The pointer over somebody whom a click attacks.</summary>
internal static class CrossHair
{
    private const int Size = 33;
    private const int Middle = Size / 2;

    private static readonly Lazy<Cursor> _cursor = new(() => new Cursor(Draw(), new PixelPoint(Middle, Middle)));

    public static Cursor Cursor => _cursor.Value;

    private static Bitmap Draw()
    {
        using var pixels = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        canvas.Translate(Middle + 0.5f, Middle + 0.5f);
        foreach (var (colour, width) in new[] { (Colours.Night.WithAlpha(190), 4f), (SKColors.White, 1.8f) })
        {
            using var line = Paints.Line(colour, width);
            canvas.DrawCircle(0, 0, 10, line);
            for (var i = 0; i < 4; i++, canvas.RotateDegrees(90))
                canvas.DrawLine(6, 0, 15, 0, line);
        }
        return new Bitmap(PixelFormat.Bgra8888, AlphaFormat.Premul, pixels.GetPixels(), new PixelSize(Size, Size), new Vector(96, 96), pixels.RowBytes);
    }
}
