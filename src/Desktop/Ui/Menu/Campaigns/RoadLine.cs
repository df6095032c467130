using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Kestrava.Engine.Geography;

namespace Kestrava.Desktop.Ui.Menu;

/// <summary>The dashed road of a story over the map, bright as far as the player has come.</summary>
public sealed class RoadLine : Control
{
    private const double GroundOpacity = 0.5;

    private IReadOnlyList<IReadOnlyList<MapPoint>> _road = [];
    private int _next;
    private Func<MapPoint, Point>? _locate;

    public RoadLine() => IsHitTestVisible = false;

    /// <param name="next">The leg that follows the next mission.</param>
    public void Show(IReadOnlyList<IReadOnlyList<MapPoint>> road, int next)
    {
        (_road, _next) = (road, next);
        InvalidateVisual();
    }

    public void Follow(Func<MapPoint, Point> locate)
    {
        _locate = locate;
        InvalidateVisual();
    }

    public override void Render(DrawingContext context)
    {
        if (_locate is null || this.FindResource("Night") is not IBrush night)
            return;
        for (var leg = 0; leg < _road.Count; leg++)
        {
            var line = Bend([.. _road[leg].Select(_locate)]);
            using (context.PushOpacity(GroundOpacity))
                context.DrawGeometry(null, new Pen(night, 7, lineCap: PenLineCap.Round), line);
            context.DrawGeometry(null, new Pen(this.FindResource(leg < _next ? "BrightAccent" : "Text") as IBrush, 3, new DashStyle([2.6, 2.2], 0)), line);
        }
    }

    /// <summary>A soft line through the points, as a ship would draw it.</summary>
    private static StreamGeometry Bend(Point[] points)
    {
        var geometry = new StreamGeometry();
        using var pen = geometry.Open();
        pen.BeginFigure(points[0], isFilled: false);
        if (points.Length == 2)
        {
            // Ways back and forth must not cover each other.
            var step = points[1] - points[0];
            pen.QuadraticBezierTo(points[0] + step / 2 + new Point(-step.Y, step.X) * 0.18, points[1]);
        }
        for (var i = 1; i < points.Length && points.Length > 2; i++)
        {
            var (before, from, to, after) = (points[Math.Max(0, i - 2)], points[i - 1], points[i], points[Math.Min(points.Length - 1, i + 1)]);
            pen.CubicBezierTo(from + (to - before) / 6, to - (after - from) / 6, to);
        }
        pen.EndFigure(isClosed: false);
        return geometry;
    }
}
