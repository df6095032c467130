/*
 * Times the two halves of drawing armies separately: arranging the overlay, and recording it and
 * drawing the picture. The setup opens the world without a window, scatters the armies around the
 * middle of the view and lets them start. After that the benchmarks never step the game, so they
 * work on one frozen moment.
 */
using Avalonia;
using Avalonia.Headless;
using BenchmarkDotNet.Attributes;
using Kestrava.Desktop;
using Kestrava.Desktop.Map;
using Kestrava.Desktop.Ui.Gallery;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Benchmarks;

/// <summary>What armies that march and fight cost in each frame of a window of 1280 x 720. A frame has 16 ms for everything.</summary>
public class ArmyPainting
{
    private OverlayPainter _painter = null!;
    private MapMoment _moment = null!;
    private MapContent _content = null!;
    private SKSurface _surface = null!;

    [Params(500, 2000)]
    public int Armies { get; set; }

    /// <summary>The camera's zoom: a continent, a country.</summary>
    [Params(0.25f, 0.045f)]
    public float Zoom { get; set; }

    [GlobalSetup]
    public void SetUp()
    {
        AppBuilder.Configure<App>().UseSkia().UseHarfBuzz().UseHeadless(new()).SetupWithoutStarting();
        Exhibits.Open("world");
        var map = WorldMap.Current!;
        var middle = MapPoint.FromDegrees(12, 44);
        map.FlyTo(middle, 0, Zoom);
        MarchingArmy.MakeAll(Armies).ForEach(army => army.Settle(middle, Zoom / 2));
        // The armies choose their goals in OnFrame, so without these steps none would be marching
        // when they are painted.
        for (var i = 0; i < 3; i++)
            GameLoop.Step();
        _painter = new OverlayPainter(MapShapes.Of(map.Shapes));
        _surface = SKSurface.Create(new SKImageInfo(1280, 720, SKColorType.Bgra8888));
        // The scale is pixels per map unit: the window's 720 pixels cover Zoom times the map's
        // height at the equator.
        _moment = new MapMoment(map, new MapView(MapPlane.From(middle), 720 / (Zoom * MapPlane.HeightAtEquator), 1280, 720));
        _content = new MapContent(map.Snapshot, CountryNames.None);
        // Paint never arranges anything itself, and BenchmarkDotNet may run it without the other
        // benchmark, so the painter is made ready here.
        Arrange();
    }

    [Benchmark]
    public void Arrange() => _painter.Follow(_moment, _content);

    [Benchmark]
    public void Paint()
    {
        using var picture = _painter.Record(_moment, _content, null);
        _surface.Canvas.DrawPicture(picture);
    }
}
