/*
 * Paints the board in flat shapes and moves the camera over it. ShowFrame is the step per frame:
 * it updates the camera, tells the grid what lies under the pointer and asks for a repaint, and
 * Render then draws from the state of that moment. Sizes and places are in units of the land,
 * which CellShape lays out; only the transform in Render turns them into pixels. Colours and
 * scores come from PlanColours while a plan is shown, and otherwise from the state of cells and
 * units.
 */
using System.Globalization;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Documents;
using Avalonia.Media;
using Kestrava.Desktop.Tactical;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Tactical;
using Kestrava.Workshop.Board;
using SkiaSharp;

namespace Kestrava.Desktop.Workshop.Board;

/// <summary>The board from above, without any landscape. While a plan is shown, colours and numbers tell what the computer thinks of cells and enemies.</summary>
public sealed partial class BoardPicture : Control
{
    /// <summary>
    /// In units of the land, as are the sizes below, so they grow and shrink with the zoom.
    /// </summary>
    private const double Rim = 12;
    private const double UnitSize = 21;
    private const int LettersOnUnit = 8;

    private static readonly IPen _edge = new Pen(Brushes.Gray);
    /// <summary>
    /// Indexed by the player's number, which must be 0 or 1.
    /// </summary>
    private static readonly IPen[] _sides = [new Pen(Brushes.RoyalBlue, 3), new Pen(Brushes.DarkOrange, 3)];

    private readonly BoardCamera _camera = new();

    public BoardPicture()
    {
        ClipToBounds = true;
        FlowDirection = FlowDirection.LeftToRight;
    }

    private BoardWindow? Board => DataContext as BoardWindow;

    /// <summary>
    /// Without a board the pattern fails and the hexagon is taken, so Shape is never null.
    /// </summary>
    private CellShape Shape => Board is { Grid.Board.HasSquares: true } ? CellShape.Square : CellShape.Hexagon;

    /// <summary>
    /// Pixels per unit of land. It has a meaning only once the camera's view has a width.
    /// </summary>
    private double Scale => Bounds.Width / _camera.View.Width;

    public void ShowFrame()
    {
        if (Board is not { } board || Bounds.Width < 1)
            return;
        // The camera comes before the pointer, because CellAt reckons with the camera's view.
        // Without a width there would be no proportions to fit the land to, hence the check above.
        _camera.Look(GetLand(board.Grid));
        _camera.Steer(SteeringDirection, Clock.RealFrameTime);
        _camera.Glide(Clock.RealFrameTime);
        var cell = _pointer is { } pointer ? CellAt(pointer) : null;
        // Also called without a cell, so that the grid learns when the pointer has left.
        board.Grid.Point(cell, cell?.CurrentUnit);
        InvalidateVisual();
    }

    public override void Render(DrawingContext context)
    {
        context.FillRectangle((IBrush)this.FindResource("Sunken")!, new Rect(Bounds.Size));
        if (Board is not { } board || _camera.View.IsEmpty)
            return;
        // The view's corner is moved to zero first and the result is scaled after that. In the
        // other order the shift would be in pixels rather than in units of land.
        using var view = context.PushTransform(Matrix.CreateTranslation(-_camera.View.Left, -_camera.View.Top) * Matrix.CreateScale(Scale, Scale));
        var plan = PlanColours.Of(board.Computer);
        // What is drawn later covers what came before: cells, wrecks, units, then projectiles.
        foreach (var cell in board.Grid.Cells)
            DrawCell(context, cell, plan);
        foreach (var wreck in board.Grid.Cells.Select(cell => cell.Wreck).OfType<Unit>())
            context.DrawEllipse(Brushes.DimGray, null, Shape.Locate(wreck.Position), UnitSize, UnitSize);
        foreach (var unit in board.Grid.Units)
            DrawUnit(context, unit, plan);
        foreach (var shot in board.Grid.Projectiles)
            context.DrawEllipse(Brushes.Black, null, Shape.Locate(shot.Position), 4, 4);
    }

    /// <summary>All of the board, in the form of this control.</summary>
    private SKRect GetLand(CellGrid grid)
    {
        // Locate puts the cell at zero half a cell away from the edge, so the land starts at 0 and
        // ends half a cell beyond its furthest centre.
        var width = grid.Cells.Max(cell => Shape.Locate(cell.Centre).X) + Shape.Width / 2 + 2 * Rim;
        var height = grid.Cells.Max(cell => Shape.Locate(cell.Centre).Y) + Shape.Height / 2 + 2 * Rim;
        // The tighter direction decides, and the other gets empty room on both sides. Land of 1000
        // by 500 in a control of 500 by 500 gives a scale of 2 and a view of 1000 by 1000, with
        // top = (500 - 1000) / 2 - 12 = -262.
        var scale = Math.Max(width / Bounds.Width, height / Bounds.Height);
        var (left, top) = ((width - Bounds.Width * scale) / 2 - Rim, (height - Bounds.Height * scale) / 2 - Rim);
        return SKRect.Create((float)left, (float)top, (float)(Bounds.Width * scale), (float)(Bounds.Height * scale));
    }

    private void DrawCell(DrawingContext context, Cell cell, PlanColours? plan)
    {
        var centre = Shape.Locate(cell.Centre);
        using (context.PushTransform(Matrix.CreateTranslation(centre)))
            context.DrawGeometry(plan?.ColourOf(cell) ?? ColourOf(cell), _edge, Shape.Outline);
        if (cell.cellType != CellType.Default)
            Write(context, cell.cellType.ToString(), centre + new Point(0, 22), 9);
        // An occupied cell's score would be hidden by the unit, so DrawUnit writes it above the
        // unit.
        if (plan?.ScoreOf(cell) is { } score && cell.CurrentUnit is null)
            Write(context, score, centre, 14);
    }

    private void DrawUnit(DrawingContext context, Unit unit, PlanColours? plan)
    {
        var centre = Shape.Locate(unit.Position);
        context.DrawEllipse(plan?.ColourOf(unit) ?? ColourOf(unit), _sides[unit.PlayerNumber], centre, UnitSize, UnitSize);
        DrawHealth(context, unit.unitUI.HealthBar, centre + new Point(0, 12));
        var title = ((SampleUnit)unit).Title;
        Write(context, title[..Math.Min(title.Length, LettersOnUnit)], centre - new Point(0, 5), 10);
        Write(context, $"{unit.HitPoints}", centre + new Point(0, 5), 10);
        // There is one place above the unit, so losses win over a miss, and a miss over scores.
        // The unit's own score as a target goes before that of its cell.
        if (unit.unitUI.loseUnitCount > 0)
            Write(context, $"- {unit.unitUI.loseUnitCount}", centre - new Point(0, 26), 14);
        else if (unit.unitUI.isMissedAttack)
            Write(context, "missed", centre - new Point(0, 26), 14);
        else if ((plan?.ScoreOf(unit) ?? plan?.ScoreOf(unit.Cell)) is { } score)
            Write(context, score, centre - new Point(0, 26), 14);
    }

    private static void DrawHealth(DrawingContext context, float share, Point middle)
    {
        const double Width = 26;
        // Expects a share from 0 to 1. At 0.25 red is 191 and green 63, and the bar is 6.5 long.
        var colour = Color.FromRgb((byte)(255 * (1 - share)), (byte)(255 * share), 0);
        context.FillRectangle(new SolidColorBrush(colour), new Rect(middle.X - Width / 2, middle.Y, Width * share, 3));
    }

    private IBrush ColourOf(Unit unit)
    {
        // Comes first, so an enemy within reach is red whatever its state.
        if (unit.IsReachableEnemy)
            return Brushes.Red;
        if (unit.UnitState == UnitState.Selected || unit == Board!.Computer.Unit)
            return Brushes.LimeGreen;
        return unit.UnitState switch
        {
            UnitState.Available => Brushes.PaleGreen,
            UnitState.Finished => Brushes.Gray,
            _ => Brushes.White,
        };
    }

    /// <summary>
    /// A mark hides the terrain's colour; DrawCell still writes the name of the terrain.
    /// </summary>
    private static IBrush ColourOf(Cell cell) => cell.Mark switch
    {
        CellMark.Highlighted => Brushes.Silver,
        CellMark.Path => Brushes.LimeGreen,
        CellMark.Reachable => Brushes.Khaki,
        _ => cell.cellType switch
        {
            CellType.Mountain => Brushes.BurlyWood,
            CellType.Forest => Brushes.DarkSeaGreen,
            CellType.River => Brushes.LightSkyBlue,
            _ => Brushes.WhiteSmoke,
        },
    };

    private void Write(DrawingContext context, string text, Point middle, double size)
    {
        var shown = new FormattedText(text, CultureInfo.InvariantCulture, FlowDirection.LeftToRight, new Typeface(TextElement.GetFontFamily(this)), size, Brushes.Black);
        context.DrawText(shown, middle - new Point(shown.Width / 2, shown.Height / 2));
    }
}
