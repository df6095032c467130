/*
 * Recolours a picture with one plain colour and shows the result as an ordinary Image. Each change
 * of Shows or Fill makes a new bitmap through Colour, which keeps the picture's transparency and
 * replaces its own colours.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Avalonia.Platform;
using Kestrava.Desktop.Pictures;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Ui;

/// <summary>The outline of a picture in any colour: <c>&lt;ui:IconShape Shows="UI/icon_flag" Fill="Red" /&gt;</c>.</summary>
public sealed class IconShape : Image
{
    public static readonly StyledProperty<Sprite?> ShowsProperty = AvaloniaProperty.Register<IconShape, Sprite?>(nameof(Shows));

    public static readonly StyledProperty<IBrush?> FillProperty = AvaloniaProperty.Register<IconShape, IBrush?>(nameof(Fill));

    public IconShape() => RenderOptions.SetBitmapInterpolationMode(this, BitmapInterpolationMode.HighQuality);

    public Sprite? Shows
    {
        get => GetValue(ShowsProperty);
        set => SetValue(ShowsProperty, value);
    }

    public IBrush? Fill
    {
        get => GetValue(FillProperty);
        set => SetValue(FillProperty, value);
    }

    protected override Type StyleKeyOverride => typeof(Image);

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        // Only a solid brush has the single colour needed here. With a gradient, no brush or no
        // picture, Source becomes null and nothing is shown.
        if (change.Property == ShowsProperty || change.Property == FillProperty)
            Source = Shows is { } sprite && Fill is ISolidColorBrush fill && PictureStore.Image(sprite) is { } shape ? Colour(shape, fill.Color) : null;
    }

    private static Bitmap Colour(SKImage shape, Color colour)
    {
        using var surface = SKSurface.Create(new SKImageInfo(shape.Width, shape.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        // SrcIn takes the colour from the fill and multiplies its alpha by that of the picture.
        // Opaque red over a pixel of alpha 128 gives red at alpha 128; clear pixels stay clear.
        using var filter = SKColorFilter.CreateBlendMode(new SKColor(colour.ToUInt32()), SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = filter };
        surface.Canvas.DrawImage(shape, 0, 0, paint);
        using var pixels = surface.PeekPixels();
        // Pixel format and premultiplied alpha must match those of the surface above, or colours
        // and edges come out wrong.
        return new Bitmap(PixelFormat.Bgra8888, AlphaFormat.Premul, pixels.GetPixels(), new PixelSize(shape.Width, shape.Height), new Vector(96, 96), pixels.RowBytes);
    }
}
