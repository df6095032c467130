using Avalonia;
using Avalonia.Headless;
using BenchmarkDotNet.Attributes;
using Kestrava.Desktop;
using Kestrava.Desktop.Map;
using Kestrava.Desktop.Ui.Gallery;
using Kestrava.Engine.Geography;
using Kestrava.Game.Map;

namespace Kestrava.Benchmarks;

/// <summary>
/// A whole repaint of the land in a window of 1280 x 720, margins included. It runs beside the game; below 50 ms a
/// province that changes hands shows its new colour within three frames.
/// </summary>
public class MapPainting
{
    private LandPainter _painter = null!;
    private MapContent _content = null!;
    private Ground? _ground;

    /// <summary>The camera's zoom: the world, a continent, a country.</summary>
    [Params(1.1f, 0.2f, 0.03f)]
    public float Zoom { get; set; }

    [GlobalSetup]
    public void SetUp()
    {
        AppBuilder.Configure<App>().UseSkia().UseHarfBuzz().UseHeadless(new()).SetupWithoutStarting();
        Exhibits.Open("world");
        var map = WorldMap.Current!;
        var shapes = new MapShapes(map.Shapes);
        var names = new NamePlanner(shapes).Plan(map.Snapshot);
        _painter = new LandPainter(shapes);
        _content = new MapContent(map.Snapshot, names);
        _ground = Ground.Shipped.GetAwaiter().GetResult();
    }

    [Benchmark]
    public void Paint()
    {
        var scale = 720 / (Zoom * MapPlane.HeightAtEquator);
        _painter.Paint(new MapView(MapPlane.From(MapPoint.FromDegrees(12, 48)), scale, 1920, 1080), _content, _ground).Dispose();
    }
}
