using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Kestrava.Desktop.Ui;
using Kestrava.Game.Core;
using Kestrava.Game.Tactical;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>What pointer and keys do.</summary>
public sealed partial class BoardView
{
    // A press that moves less far is a click.
    private const double ClickReach = 5;

    private static readonly Dictionary<Key, SKPoint> _arrows = new()
    {
        [Key.Left] = new(-1, 0),
        [Key.Right] = new(1, 0),
        [Key.Up] = new(0, -1),
        [Key.Down] = new(0, 1),
    };

    private readonly HashSet<Key> _heldKeys = [];
    private Point? _pointer;
    private Point? _pressed;
    private bool _isDragging;

    private SKPoint SteeringDirection => _heldKeys.Aggregate(SKPoint.Empty, (sum, key) => sum + _arrows[key]);

    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        base.OnPointerPressed(e);
        Focus();
        _pointer = e.GetPosition(this);
        // A double click means no more than one: it selects a unit, and does not also send it to the cell behind.
        _pressed = e.ClickCount == 1 ? _pointer : null;
        _isDragging = false;
        e.Pointer.Capture(this);
    }

    protected override void OnPointerMoved(PointerEventArgs e)
    {
        base.OnPointerMoved(e);
        var (last, position) = (_pointer, e.GetPosition(this));
        _pointer = position;
        if (e.ReleaseIfNotHeld())
            (_pressed, _isDragging) = (null, false);
        if (_pressed is not { } pressed || last is null)
            return;
        if (_isDragging)
            _camera.Drag(ToBoard(position) - ToBoard(last.Value));
        _isDragging |= Avalonia.Point.Distance(pressed, position) > ClickReach;
    }

    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        base.OnPointerReleased(e);
        e.Pointer.Capture(null);
        if (_pressed is not null && !_isDragging)
            Click(e.InitialPressMouseButton);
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
        _camera.ZoomAt(ToBoard(e.GetPosition(this)), (float)e.Delta.Y);
        e.Handled = true;
    }

    protected override void OnKeyDown(KeyEventArgs e)
    {
        base.OnKeyDown(e);
        if (_arrows.ContainsKey(e.Key))
        {
            _heldKeys.Add(e.Key);
            e.Handled = true;
        }
        else if (e.Key == Key.Escape && Grid?.SelectedUnit is not null)
        {
            Grid.DropSelection();
            e.Handled = true;
        }
    }

    protected override void OnKeyUp(KeyEventArgs e)
    {
        base.OnKeyUp(e);
        _heldKeys.Remove(e.Key);
    }

    protected override void OnLostFocus(FocusChangedEventArgs e)
    {
        base.OnLostFocus(e);
        _heldKeys.Clear();
    }

    /// <summary>Arrow keys and Escape are for the board whenever nobody else wants them.</summary>
    private void TakeKeys()
    {
        if (TopLevel.GetTopLevel(this)?.FocusManager?.GetFocusedElement() is not Control { IsEffectivelyVisible: true } or TopLevel)
            Focus();
    }

    /// <summary>Tells the game what is under the pointer, and returns the cell.</summary>
    private Hex? Point()
    {
        if (Grid is not { } grid)
            return null;
        var (cell, unit) = _pointer is { } pointer && IsPointerOver && !_isDragging ? FindAt(ToBoard(pointer)) : default;
        grid.Point(cell, unit);
        Cursor = grid.TargetUnderPointer is null ? Cursor.Default : CrossHair.Cursor;
        return cell is null ? null : BattleReader.HexOf(cell);
    }

    private void Click(MouseButton button)
    {
        if (Grid is not { } grid || _pointer is not { } pointer)
            return;
        if (button == MouseButton.Right)
            grid.DropSelection();
        else if (FindAt(ToBoard(pointer)) is var (cell, unit) && unit is not null)
            grid.Click(unit);
        else if (cell is not null)
            grid.Click(cell);
    }

    /// <summary>
    /// What is painted in front is meant: a unit's panel, then its figures, then the cell. Only where the selected unit can go to
    /// a free cell, the figures that reach up into it from the next one do not count; a plane, which hangs far above its cell, does.
    /// </summary>
    private (Cell? Cell, Unit? Unit) FindAt(SKPoint point)
    {
        if (_backdrop?.Stage is not { } stage || Grid is not { } grid)
            return default;
        var cell = stage.Terrain.HexAt(point) is { } hex ? grid.GetCell(hex.Column, hex.Row) : null;
        var isGoal = cell is { CurrentUnit: null } && grid.SelectedUnit?.MoveAbility.CanReach(cell) == true;
        var met = grid.Units.LastOrDefault(unit => IsOnPanel(unit, stage.Terrain, point))
            ?? grid.Units.Where(unit => (!isGoal || unit.armyType == ArmyTypeId.Plane) && IsOnFigures(unit, stage.Terrain, point)).MaxBy(unit => (unit.IsFlying, unit.Position.Y))
            ?? cell?.CurrentUnit;
        return (met?.Cell ?? cell, met);
    }

    private static bool IsOnPanel(Unit unit, Terrain terrain, SKPoint point)
    {
        var away = point - terrain.Stand(unit.Position);
        return MathF.Abs(away.X) < 30 && MathF.Abs(away.Y + (unit.IsFlying ? BoardPainter.PlanePanelHeight : BoardPainter.PanelHeight)) < 9;
    }

    private static bool IsOnFigures(Unit unit, Terrain terrain, SKPoint point)
    {
        var away = point - terrain.Stand(unit.Position);
        return MathF.Abs(away.X) < 36 && MathF.Abs(away.Y + (unit.IsFlying ? UnitPainter.FlightHeight : UnitPainter.HoverHeight)) < 20;
    }

    private SKPoint ToBoard(Point position)
    {
        var view = _camera.View;
        return new SKPoint(view.Left + (float)(position.X / Bounds.Width) * view.Width, view.Top + (float)(position.Y / Bounds.Height) * view.Height);
    }
}
