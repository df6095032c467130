using Avalonia;
using Avalonia.Media.Imaging;
using Avalonia.Platform;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>All that decides what a picture for a window looks like. Equal looks share their picture.</summary>
internal interface IPaintedLook
{
    /// <summary>In pixels of the screen.</summary>
    SKSizeI Size { get; }

    void Paint(SKCanvas canvas);

    Bitmap ToBitmap()
    {
        using var picture = new SKBitmap(new SKImageInfo(Size.Width, Size.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Clear(SKColors.Transparent);
            Paint(canvas);
        }
        return new Bitmap(PixelFormat.Bgra8888, AlphaFormat.Premul, picture.GetPixels(), new PixelSize(Size.Width, Size.Height), new Vector(96, 96), picture.RowBytes);
    }
}
