using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Kestrava.Desktop.Pictures;
using Kestrava.Desktop.Ui;
using Kestrava.Engine;
using Kestrava.Game.Tactical;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>
/// The battle as the player sees and holds it: the wheel zooms, dragging and the arrow keys move the view, a click goes to
/// the unit or the cell under the pointer, and a right click drops the selection.
/// </summary>
public sealed partial class BoardView : Control, ILiveView
{
    private const float SecondsToAppear = 0.4f;

    private readonly BoardCamera _camera = new();
    private readonly BoardPainter _painter = new();
    private Backdrop? _backdrop;
    private BattleReader? _reader;
    private BoardSnapshot? _snapshot;
    private float _pixelScale = 1;

    public BoardView()
    {
        FlowDirection = FlowDirection.LeftToRight;
        Focusable = true;
    }

    public bool IsSettled => _backdrop is { IsSettled: true } && Opacity == 1;

    private CellGrid? Grid => DataContext as CellGrid;

    private SKSize PixelSize => new(MathF.Round((float)Bounds.Width * _pixelScale), MathF.Round((float)Bounds.Height * _pixelScale));

    /// <summary>Where somebody who stands at a point of the board is seen in this view; nowhere until the land is painted.</summary>
    public Point? Locate(BoardPoint point)
    {
        if (_backdrop?.Stage is not { } stage)
            return null;
        var (view, place) = (_camera.View, stage.Terrain.Stand(point));
        return new Point((place.X - view.Left) / view.Width * Bounds.Width, (place.Y - view.Top) / view.Height * Bounds.Height);
    }

    public void ShowFrame()
    {
        if (_backdrop is null || _reader is null || Bounds.Width < 1 || Bounds.Height < 1)
            return;
        TakeKeys();
        _pixelScale = PixelDrawing.ScaleOf(this);
        var land = LandIn(PixelSize);
        _camera.Look(land);
        _camera.Steer(SteeringDirection, Clock.RealFrameTime);
        _camera.Glide(Clock.RealFrameTime);
        _snapshot = _reader.Read(Point());
        if (!_camera.IsZooming)
            _backdrop.Follow(land, PixelSize.Width / land.Width * _camera.Zoom, _snapshot.Units);
        // The battlefield comes out of the dark as soon as it is painted.
        Opacity = _backdrop.Stage is null ? 0 : Math.Min(1, Opacity + Clock.RealFrameTime / SecondsToAppear);
        InvalidateVisual();
    }

    public override void Render(DrawingContext context)
    {
        // Controls are only hit where they draw something of their own.
        context.FillRectangle(Brushes.Transparent, new Rect(Bounds.Size));
        if (_snapshot is not null && _backdrop?.Stage is { } stage)
            context.Custom(new BoardDrawing(new Rect(Bounds.Size), _painter.Record(stage, _snapshot, _camera.View, PixelSize)));
    }

    protected override void OnDataContextChanged(EventArgs e)
    {
        base.OnDataContextChanged(e);
        Close();
        if (Grid is not { } grid)
            return;
        _backdrop = new Backdrop(BattleReader.PlanOf(grid), Landscape.Of(grid.Scenery));
        _reader = new BattleReader(grid);
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnDetachedFromVisualTree(e);
        Close();
    }

    /// <summary>The land that fills the window when all of the board is seen.</summary>
    private SKRect LandIn(SKSize window)
    {
        var field = _backdrop!.Plan.Field;
        var scale = Math.Min(window.Width / field.Width, window.Height / field.Height);
        return SKRect.Create(field.MidX - window.Width / scale / 2, field.MidY - window.Height / scale / 2, window.Width / scale, window.Height / scale);
    }

    private void Close()
    {
        _reader?.Dispose();
        _backdrop?.Dispose();
        _painter.Dispose();
        (_reader, _backdrop, _snapshot) = (null, null, null);
    }
}
