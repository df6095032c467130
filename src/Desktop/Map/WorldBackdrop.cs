using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Avalonia.Platform;
using Avalonia.Threading;
using Kestrava.Engine.Geography;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>The world as a faint chart, to stand behind the loading screen. It fades in once it is painted.</summary>
public sealed class WorldBackdrop : Image
{
    // It stays in memory for as long as the program runs, and is too faint to need every pixel of a large screen.
    private const int PixelWidth = 1920;
    private const int PixelHeight = 1080;

    private static readonly SKColor _land = new(0x14, 0x20, 0x2C);

    private static readonly Lazy<Task<Bitmap>> _chart = new(() => Task.Run(Paint));

    public WorldBackdrop()
    {
        Stretch = Stretch.UniformToFill;
        Opacity = 0;
        Transitions = [new Avalonia.Animation.DoubleTransition { Property = OpacityProperty, Duration = TimeSpan.FromSeconds(0.4) }];
    }

    protected override Type StyleKeyOverride => typeof(Image);

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        _chart.Value.ContinueWith(chart => Dispatcher.UIThread.Post(() => Show(chart)), TaskScheduler.Default);
    }

    private void Show(Task<Bitmap> chart)
    {
        // Without a world there is a message before this picture anyway.
        if (!chart.IsCompletedSuccessfully)
            return;
        Source = chart.GetAwaiter().GetResult();
        Opacity = 1;
    }

    private static async Task<Bitmap> Paint()
    {
        var world = await WorldFile.Shipped;
        using var picture = new SKBitmap(new SKImageInfo(PixelWidth, PixelHeight, SKColorType.Bgra8888, SKAlphaType.Opaque));
        using var canvas = new SKCanvas(picture);
        canvas.Clear(Colours.Night);
        var all = MapPlane.World;
        canvas.Concat(new MapView(new SKPoint(all.MidX, all.MidY), PixelWidth / all.Width, PixelWidth, PixelHeight).Matrix);
        PaintLand(canvas, MapShapes.Of(world));
        SeaPainter.PaintGrid(canvas, all, Colours.Line.WithAlpha(30));
        return new Bitmap(
            PixelFormat.Bgra8888, AlphaFormat.Opaque, picture.GetPixels(), new PixelSize(PixelWidth, PixelHeight), new Vector(96, 96), picture.RowBytes);
    }

    private static void PaintLand(SKCanvas canvas, MapShapes shapes)
    {
        var detail = shapes.For(PixelWidth / MapPlane.Width);
        using var land = new SKPath { FillType = SKPathFillType.EvenOdd };
        using var coast = new SKPath();
        for (var i = 0; i < detail.ProvinceCount; i++)
            land.AddPath(detail.Province(i));
        for (var i = 0; i < detail.ArcCount; i++)
        {
            if (shapes.World.Arcs[i] is { IsCoast: true, IsMapEdge: false })
                coast.AddPoly(detail.Arc(i), close: false);
        }
        using var fill = Paints.Fill(_land);
        using var line = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, Color = Colours.Line.WithAlpha(110) };
        canvas.DrawPath(land, fill);
        canvas.DrawPath(coast, line);
    }
}
