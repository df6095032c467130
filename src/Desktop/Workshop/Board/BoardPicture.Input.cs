/*
 * Turns keys and pointer events into commands for the board and into movement of the camera. Held
 * direction keys are only remembered here; ShowFrame reads their sum and steers by it. The
 * pointer's place is kept in the same way, so that the cell beneath it is found anew per frame,
 * even when the camera moves under a resting pointer. A right press picks up a unit, moves carry
 * it and the release snaps it to a cell, while a press without the right button is a click.
 */
using Avalonia;
using Avalonia.Input;
using Kestrava.Game.Tactical;
using Kestrava.Workshop.Board;
using SkiaSharp;

namespace Kestrava.Desktop.Workshop.Board;

/// <summary>What pointer and keys do.</summary>
public sealed partial class BoardPicture
{
    private static readonly Dictionary<Key, SKPoint> _directions = new()
    {
        [Key.A] = new(-1, 0),
        [Key.D] = new(1, 0),
        [Key.W] = new(0, -1),
        [Key.S] = new(0, 1),
    };

    private readonly HashSet<Key> _heldKeys = [];
    private Point? _pointer;
    private Unit? _carried;

    /// <summary>
    /// Opposite keys cancel out: A with D gives (0, 0). W with D gives (1, -1), which is longer
    /// than a single step.
    /// </summary>
    private SKPoint SteeringDirection => _heldKeys.Aggregate(SKPoint.Empty, (sum, key) => sum + _directions[key]);

    public void Press(object? sender, KeyEventArgs e)
    {
        if (Board is not { } board)
            return;
        // The order counts: A goes to the computer while it awaits a step, and steers only
        // otherwise.
        if (e.Key == Key.M)
            board.EndTurn();
        else if (e.Key == Key.N)
            board.Computer.GoOn(PlanStep.NextUnit);
        else if (e.Key == Key.A && board.Computer.Awaited != PlanStep.None)
            board.Computer.GoOn(PlanStep.NextAction);
        else if (_directions.ContainsKey(e.Key))
            _heldKeys.Add(e.Key);
    }

    public void Release(object? sender, KeyEventArgs e) => _heldKeys.Remove(e.Key);

    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        base.OnPointerPressed(e);
        _pointer = e.GetPosition(this);
        var cell = CellAt(_pointer.Value);
        if (e.Properties.IsRightButtonPressed)
            _carried = cell?.CurrentUnit;
        else
            Board?.Click(cell, cell?.CurrentUnit);
    }

    protected override void OnPointerMoved(PointerEventArgs e)
    {
        base.OnPointerMoved(e);
        _pointer = e.GetPosition(this);
        // A refused carry drops the unit, so that the release no longer snaps it.
        if (_carried is not null && Board?.TryCarry(_carried, Shape.ToBoard(ToLand(_pointer.Value))) != true)
            _carried = null;
    }

    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        base.OnPointerReleased(e);
        if (_carried is not null)
            Board?.SnapToGrid(_carried, NearestCell(e.GetPosition(this)));
        _carried = null;
    }

    protected override void OnPointerExited(PointerEventArgs e)
    {
        base.OnPointerExited(e);
        _pointer = null;
    }

    protected override void OnPointerWheelChanged(PointerWheelEventArgs e)
    {
        base.OnPointerWheelChanged(e);
        var point = ToLand(e.GetPosition(this));
        _camera.ZoomAt(new SKPoint((float)point.X, (float)point.Y), (float)e.Delta.Y);
    }

    /// <summary>
    /// Needs a board. It finds a cell however far away the pointer is, so CellAt must still test
    /// the outline.
    /// </summary>
    private Cell NearestCell(Point pointer)
    {
        var point = ToLand(pointer);
        return Board!.Grid.Cells.MinBy(cell => Point.Distance(Shape.Locate(cell.Centre), point))!;
    }

    private Cell? CellAt(Point pointer)
    {
        if (Board is null)
            return null;
        var cell = NearestCell(pointer);
        // The outline lies around zero, so the cell's centre is taken off the point first.
        return Shape.Outline.FillContains(ToLand(pointer) - Shape.Locate(cell.Centre)) ? cell : null;
    }

    /// <summary>A point of this control on the land that lies under it.</summary>
    private Point ToLand(Point point) => new(_camera.View.Left + point.X / Scale, _camera.View.Top + point.Y / Scale);
}
