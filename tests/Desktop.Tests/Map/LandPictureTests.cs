using Avalonia.Headless.XUnit;
using Kestrava.Desktop.Map;
using Kestrava.Desktop.Ui.Gallery;
using Kestrava.Engine.Geography;
using Kestrava.Engine.Tests;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tests.Map;

public sealed class LandPictureTests : EngineTest
{
    private static readonly SKPoint _alps = MapPlane.From(MapPoint.FromDegrees(10, 46.5));

    private readonly LandPainter _painter;
    private readonly MapContent _content;

    public LandPictureTests()
    {
        Exhibits.Open("world");
        _painter = new LandPainter(MapShapes.Of(WorldMap.Current!.Shapes));
        _content = new MapContent(WorldMap.Current.Snapshot, CountryNames.None);
    }

    [AvaloniaFact]
    public async Task Land_reaches_the_edge_of_a_picture_of_any_width()
    {
        var ground = await Ground.Shipped;
        // Large ones have coarser ground.
        foreach (var (width, height) in Enumerable.Range(1270, 30).Select(width => (width, 24)).Append((5760, 3240)))
        {
            foreach (var scale in new[] { 0.3f, 0.6f, 1 })
            {
                using var picture = _painter.Paint(new MapView(_alps + new SKPoint(-width / 2 / scale, 0), scale, width, height), _content, ground);
                using var edge = picture.PeekPixels();
                Assert.NotEqual(_content.Water, edge.GetPixelColor(width - 1, height / 2));
            }
        }
    }

    [AvaloniaFact]
    public void A_painting_that_fails_is_tried_once_more_on_flat_land()
    {
        var tries = new List<Ground?>();
        var land = new LandPicture((view, content, ground) =>
        {
            tries.Add(ground);
            return ground is null ? _painter.Paint(view, content, ground) : throw new InvalidOperationException("No relief today.");
        });
        Ground.Shipped.Wait();

        Assert.True(SpinWait.SpinUntil(
            () =>
            {
                land.Follow(new MapView(_alps, 0.6f, 200, 100), _content);
                return land.IsSettled;
            },
            TimeSpan.FromSeconds(60)));

        Assert.Equal([Ground.Shipped.Result, null], tries);
        Assert.Equal(1, land.Count);
        ExpectErrors("No relief today.");
    }
}
