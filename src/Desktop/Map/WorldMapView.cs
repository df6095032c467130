using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Kestrava.Desktop.Pictures;
using Kestrava.Desktop.Ui;
using Kestrava.Engine.Geography;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// The map as the player sees and holds it: the wheel zooms at the pointer, dragging moves, the province under the
/// pointer lights up, and a click tells the game which point was meant.
/// </summary>
public sealed class WorldMapView : Control, ILiveView
{
    // A press that moves less far is a click.
    private const double ClickReach = 5;

    private const double ZoomPerNotch = 1.28;

    // How much of the way to the wheel's goal the zoom covers in a frame.
    private const double ZoomEase = 0.28;
    private const double ZoomReached = 0.004;

    private MapLayers? _layers;
    private MapView _view;
    private float _pixelScale = 1;
    private Point? _pressed;
    private SKPoint _held;
    private bool _isDragging;
    private Point? _pointer;
    private double? _zoomGoal;
    private (Point Position, SKPoint Place) _zoomAnchor;

    public WorldMapView() => FlowDirection = FlowDirection.LeftToRight;

    public bool IsSettled => _layers is { IsSettled: true };

    /// <summary>What was last to be seen, for those who draw over it.</summary>
    internal MapView Shown => _view;

    private WorldMap? Map => DataContext as WorldMap;

    private MapCamera Camera => Map!.Camera;

    /// <summary>Where a place of the world lies in this view.</summary>
    public Point Locate(MapPoint point) => ToPosition(_view.ToPicture(MapPlane.From(point)));

    /// <summary>The place right below the plate of an army, or the army's own if that has no plate here.</summary>
    public Point LocateBelow(MovingObject army) => _layers?.FootOf(army) is { } foot ? ToPosition(foot) : Locate(army.Position);

    /// <summary>The place of the world at a point of this view.</summary>
    public MapPoint PointAt(Point position) => MapPlane.ToMap(_view.ToPlane(ToPixel(position)));

    /// <summary>What the letters of a country's name cover in this view.</summary>
    public IEnumerable<Rect> LettersOf(int country) => _layers?.LettersOf(country)
        .Select(box => new Rect(box.Left / _pixelScale, box.Top / _pixelScale, box.Width / _pixelScale, box.Height / _pixelScale)) ?? [];

    public void ShowFrame()
    {
        if (Map is not { } map || Bounds.Width < 1 || Bounds.Height < 1)
            return;
        _layers ??= new MapLayers(map.Shapes);
        _pixelScale = PixelDrawing.ScaleOf(this);
        Camera.Shape = (float)(Bounds.Width / Bounds.Height);
        EaseZoom();
        _view = Look();
        _layers.Follow(new MapMoment(map, _view));
        map.IsPointedAt = _isDragging || HoveredPixel is not null;
        map.PointedArmy = HoveredPixel is { } pixel ? _layers.ArmyAt(pixel)?.Army : null;
        map.PointedPlace = HoveredPixel is { } place ? MapPlane.ToMap(_view.ToPlane(place)) : null;
        if (_layers.HasChanged(HoveredPixel))
            InvalidateVisual();
    }

    public override void Render(DrawingContext context)
    {
        // Controls are only hit where they draw something of their own.
        context.FillRectangle(Brushes.Transparent, new Rect(Bounds.Size));
        if (Map is not null && _layers?.Draw(new Rect(Bounds.Size), HoveredPixel) is { } frame)
            context.Custom(frame);
    }

    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        base.OnPointerPressed(e);
        if (Map is null || Camera.IsShifting)
            return;
        Focus();
        _pressed = e.GetPosition(this);
        _held = _view.ToPlane(ToPixel(_pressed.Value));
        _isDragging = false;
        e.Pointer.Capture(this);
    }

    protected override void OnPointerMoved(PointerEventArgs e)
    {
        base.OnPointerMoved(e);
        _pointer = e.GetPosition(this);
        if (e.ReleaseIfNotHeld())
            (_pressed, _isDragging) = (null, false);
        if (Map is null || _pressed is not { } pressed || !Camera.AllowsDrag)
            return;
        _isDragging |= Point.Distance(pressed, _pointer.Value) > ClickReach;
        if (!_isDragging)
            return;
        _zoomGoal = null;
        Camera.StopFlight();
        Hold(_held, _pointer.Value);
    }

    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        base.OnPointerReleased(e);
        e.Pointer.Capture(null);
        if (_pressed is { } pressed && !_isDragging)
            Click(pressed, e.InitialPressMouseButton == MouseButton.Right ? 1 : 0);
        _pressed = null;
        _isDragging = false;
    }

    protected override void OnPointerExited(PointerEventArgs e)
    {
        base.OnPointerExited(e);
        _pointer = null;
    }

    protected override void OnPointerWheelChanged(PointerWheelEventArgs e)
    {
        base.OnPointerWheelChanged(e);
        if (Map is null || !Camera.AllowsZoom)
            return;
        Camera.StopFlight();
        var position = e.GetPosition(this);
        _zoomAnchor = (position, _view.ToPlane(ToPixel(position)));
        var goal = (_zoomGoal ?? Camera.Zoom) * Math.Pow(ZoomPerNotch, -e.Delta.Y);
        _zoomGoal = Math.Clamp(goal, MapCamera.NearestZoom, MapCamera.FarthestZoom);
        e.Handled = true;
    }

    private void Click(Point position, int button)
    {
        var hit = _layers?.ArmyAt(ToPixel(position));
        if (button == 0 && hit is { PartingZoom: { } zoom, Army: var army })
            Map?.FlyTo(army.Position, zoom: zoom);
        else
            Map?.Click(hit is null && _layers?.PlaceOfTagAt(ToPixel(position)) is { } place ? MapPlane.ToMap(place) : PointAt(position), button, hit?.Army);
    }

    /// <summary>Brings the zoom a step nearer to what the wheel asked for; the place under the pointer stays there.</summary>
    private void EaseZoom()
    {
        if (_zoomGoal is not { } goal)
            return;
        if (Camera.IsFlying)
        {
            _zoomGoal = null;
            return;
        }
        var way = goal / Camera.Zoom;
        var isThere = Math.Abs(way - 1) < ZoomReached;
        Camera.Zoom = (float)(isThere ? goal : Camera.Zoom * Math.Pow(way, ZoomEase));
        Hold(_zoomAnchor.Place, _zoomAnchor.Position);
        if (isThere)
            _zoomGoal = null;
    }

    /// <summary>Moves the camera so that a place of the plane lies at a point of the view.</summary>
    private void Hold(SKPoint place, Point position)
    {
        var view = Look();
        var there = view.ToPlane(ToPixel(position));
        Camera.Centre = MapPlane.ToMap(MapPlane.Keep(view with { Centre = view.Centre + place - there }).Centre);
    }

    /// <summary>What the camera shows, in screen pixels and without leaving the world.</summary>
    private MapView Look()
    {
        var (width, height) = ((float)Bounds.Width * _pixelScale, (float)Bounds.Height * _pixelScale);
        var scale = height / (Camera.Zoom * MapPlane.HeightAtEquator);
        return MapPlane.Keep(new MapView(MapPlane.From(Camera.Centre), scale, MathF.Round(width), MathF.Round(height), _pixelScale));
    }

    private SKPoint? HoveredPixel => _pointer is { } pointer && IsPointerOver && !_isDragging ? ToPixel(pointer) : null;

    private Point ToPosition(SKPoint pixel) => new(pixel.X / _pixelScale, pixel.Y / _pixelScale);

    private SKPoint ToPixel(Point position) => new((float)position.X * _pixelScale, (float)position.Y * _pixelScale);
}
