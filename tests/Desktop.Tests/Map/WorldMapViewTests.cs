using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.Media;
using Kestrava.Desktop.Map;
using Kestrava.Desktop.Ui;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Map;

namespace Kestrava.Desktop.Tests.Map;

public sealed class WorldMapViewTests : WindowTest
{
    private static readonly MapPoint _bavaria = MapPoint.FromDegrees(11.8, 48.6);

    public WorldMapViewTests()
    {
        Open("map");
        View = Window.Layer.Children.OfType<WorldMapView>().Single();
    }

    private WorldMapView View { get; }

    private static WorldMap Map => WorldMap.Current!;

    /// <summary>Where texts run from right to left, windows are mirrored, but not the world.</summary>
    [AvaloniaTheory]
    [InlineData(FlowDirection.LeftToRight)]
    [InlineData(FlowDirection.RightToLeft)]
    public void A_click_tells_the_place_and_a_drag_moves_it(FlowDirection direction)
    {
        Window.Layer.FlowDirection = direction;
        Run(0.1);
        var clicks = new List<MapPoint>();
        Map.OnMapClick.Add(click => clicks.Add(click.Point));
        var start = View.Locate(_bavaria);

        Click(start);
        Run(0.1);
        Assert.True(clicks.Single().KmTo(_bavaria) < 5);
        Assert.True(View.Locate(MapPoint.FromDegrees(20, 48)).X > start.X);

        var end = start + new Point(-120, 60);
        Window.MouseDown(start, MouseButton.Left);
        Window.MouseMove(end, RawInputModifiers.LeftMouseButton);
        Window.MouseUp(end, MouseButton.Left);
        Run(0.1);
        Assert.Single(clicks);
        AssertNear(end, View.Locate(_bavaria));
    }

    [AvaloniaFact]
    public void A_drag_ends_even_if_another_program_takes_the_release()
    {
        var (start, end) = (new Point(600, 400), new Point(500, 380));
        Window.MouseDown(start, MouseButton.Left);
        Window.MouseMove(end, RawInputModifiers.LeftMouseButton);
        Run(0.1);
        var place = View.Locate(_bavaria);

        Window.MouseMove(start);
        Run(0.1);

        AssertNear(place, View.Locate(_bavaria));
    }

    [AvaloniaFact]
    public void The_wheel_zooms_at_the_pointer()
    {
        var place = View.Locate(_bavaria);
        var zoom = Map.Zoom;

        Window.MouseMove(place);
        Window.MouseWheel(place, new Vector(0, 3));
        Run(0.8);

        Assert.InRange(Map.Zoom, zoom / 2.3, zoom / 1.9);
        AssertNear(place, View.Locate(_bavaria));
    }

    [AvaloniaFact]
    public void Land_that_changes_hands_changes_its_colour()
    {
        var province = Map.ProvinceAt(_bavaria)!;
        var italian = Map.ProvinceAt(MapPoint.FromDegrees(8.2, 44.8))!;
        var before = HueAt(province.Centre);

        Map.TransferProvince(province.Index, italian.countryIndex);
        RunUntil(() => View.IsSettled);

        // Light and shadow of the ground change how bright a colour is.
        Assert.NotInRange(HueAt(province.Centre), before - 20, before + 20);
        Assert.Equal(HueAt(italian.Centre), HueAt(province.Centre), 4.0);
    }

    [AvaloniaFact]
    public void A_panel_stays_above_its_place()
    {
        ViewTable.Show<Flag, FlagView>(ViewLayer.Pins);
        new SceneObject("Flag", Map.Owner).AddComponent<Flag>();

        Map.FlyTo(MapPoint.FromDegrees(9, 47), 0, 0.1f);
        Run(0.1);

        var flag = Window.Layer.Children.OfType<FlagView>().Single();
        var foot = flag.TranslatePoint(new Point(flag.Bounds.Width / 2, flag.Bounds.Height), View)!.Value;
        AssertNear(View.Locate(_bavaria), foot);
    }

    private double HueAt(MapPoint place)
    {
        var pixel = View.Locate(place);
        using var frame = TakePicture("map-colours");
        using var buffer = frame.Lock();
        var offset = (int)pixel.Y * buffer.RowBytes + (int)pixel.X * 4;
        return Color.FromUInt32((uint)System.Runtime.InteropServices.Marshal.ReadInt32(buffer.Address, offset)).ToHsv().H;
    }

    private static void AssertNear(Point expected, Point actual) =>
        Assert.True(Point.Distance(expected, actual) < 1.5, $"{actual} is not {expected}.");

    private sealed class Flag : Component, IMapPin
    {
        public MapPoint Position => _bavaria;
    }

    private sealed class FlagView : Border
    {
        public FlagView() => (Width, Height) = (40, 20);
    }
}
