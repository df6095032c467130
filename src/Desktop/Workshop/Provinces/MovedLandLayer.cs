/*
 * Paints the tool's changes to provinces over the map. Follow compares what would be seen with
 * what was shown last and asks for a repaint only on a difference. Render then records the scene
 * into a picture and hands it to a Drawing, which plays it back. The paths of provinces are costly
 * to join, so ShapeOf keeps them until the land or the level of detail changes.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Kestrava.Desktop.Map;
using Kestrava.Desktop.Pictures;
using Kestrava.Engine.Geography;
using Kestrava.Game.Map;
using Kestrava.Workshop.Provinces;
using SkiaSharp;

namespace Kestrava.Desktop.Workshop.Provinces;

/// <summary>Draws over the map what only the tool knows: the principal province, the others that have grown, and where land goes.</summary>
public sealed class MovedLandLayer : Control
{
    /// <summary>
    /// Owns its shapes; they hold native paths and must be disposed before they are dropped.
    /// </summary>
    private readonly Dictionary<int, Shape> _shapes = [];
    /// <summary>
    /// Besides serving the comparison in Follow, this is the state that Record paints by, so view
    /// and version belong together.
    /// </summary>
    private (MapView View, int Version, int Principal, float Line) _shown;
    private (int Version, DetailedShapes? Detail) _made;
    private ProvinceMerge? _tool;

    /// <summary>
    /// Without hit tests the pointer goes through to what lies below.
    /// </summary>
    public MovedLandLayer() => (IsHitTestVisible, FlowDirection) = (false, FlowDirection.LeftToRight);

    /// <summary>Called after each frame, once the map stands where it will be seen.</summary>
    public void Follow(ProvinceMerge tool, WorldMapView map)
    {
        _tool = tool;
        // No line and a line of which nothing is drawn yet both count as 0, as they look the same.
        var present = (map.Shown, tool.Land.Version, tool.PrincipalProvinceIndex, tool.Line?.Drawn ?? 0);
        if (present == _shown)
            return;
        _shown = present;
        InvalidateVisual();
    }

    public override void Render(DrawingContext context)
    {
        // Until the first call of Follow there is neither a tool nor a view with a width.
        if (_tool is not null && _shown.View.Width > 0)
            context.Custom(new Drawing(new Rect(Bounds.Size), Record(_tool)));
    }

    private SKPicture Record(ProvinceMerge tool)
    {
        var view = _shown.View;
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(view.Width, view.Height));
        // From here on paths are in the plane of the map. The matrix scales strokes too, which is
        // why their widths are multiplied by the view's Unit.
        canvas.Concat(view.Matrix);
        // The principal province is left out here and painted after the others, so that no
        // neighbour's outline covers its own.
        foreach (var province in tool.Land.Grown)
        {
            if (province != tool.PrincipalProvinceIndex)
                Paint(canvas, ShapeOf(province), Colours.Accent, 1.6f);
        }
        if (tool.PrincipalProvinceIndex != ProvinceMerge.None)
            Paint(canvas, ShapeOf(tool.PrincipalProvinceIndex), Colours.Selection, 2.4f);
        if (tool.Line is { } line)
            Paint(canvas, line);
        return recorder.EndRecording();
    }

    private void Paint(SKCanvas canvas, Shape shape, SKColor colour, float width)
    {
        using var fill = Paints.Fill(colour.WithAlpha(90));
        // Two units wider than the coloured line, so one unit of it shows on either side: 3.6
        // beneath 1.6.
        using var edge = Paints.Line(Colours.Edge.WithAlpha(150), (width + 2) * _shown.View.Unit);
        using var line = Paints.Line(colour, width * _shown.View.Unit);
        canvas.DrawPath(shape.Land, fill);
        canvas.DrawPath(shape.Outline, edge);
        canvas.DrawPath(shape.Outline, line);
    }

    private void Paint(SKCanvas canvas, TransferLine line)
    {
        // The middle of an arc, as high as an eighth of the way.
        var (from, to) = (MapPlane.From(line.From), MapPlane.From(line.To));
        // The curve rises only half as far as its control point. For ends 80 apart the point lies
        // 20 off the middle and the arc 10.
        var middle = new SKPoint((from.X + to.X) / 2, (from.Y + to.Y) / 2 - SKPoint.Distance(from, to) / 4);
        using var whole = new SKPath();
        whole.MoveTo(from);
        whole.QuadTo(middle, to);
        using var measure = new SKPathMeasure(whole);
        using var drawn = new SKPath();
        // Cut by length, so the line grows from its start: at a Drawn of 0.5 the first half is
        // seen.
        measure.GetSegment(0, measure.Length * line.Drawn, drawn, startWithMoveTo: true);
        using var pen = Paints.Line(Signal.Yellow.ToSkia(), 3 * _shown.View.Unit);
        canvas.DrawPath(drawn, pen);
    }

    private Shape ShapeOf(int province)
    {
        // Needs a current map. The detail depends on the scale, so zooming can make the kept
        // shapes outdated even if no land has moved.
        var detail = MapShapes.Of(WorldMap.Current!.Shapes).For(_shown.View.Scale);
        if (_made != (_shown.Version, detail))
        {
            foreach (var shape in _shapes.Values)
                shape.Dispose();
            _shapes.Clear();
            _made = (_shown.Version, detail);
        }
        // Joined on first use and kept for later repaints.
        return _shapes.TryGetValue(province, out var made) ? made : _shapes[province] = Shape.Of(_tool!.Land, province, detail);
    }

    /// <summary>All land of a province, and the line around it.</summary>
    private sealed record Shape(SKPath Land, SKPath Outline) : IDisposable
    {
        public static Shape Of(MovedLand land, int province, DetailedShapes detail)
        {
            var (pieces, outline) = (land.PiecesOf(province), new SKPath());
            // Arcs are counted by index over the rings of all pieces. If two pieces share arc 7,
            // it counts twice and is left out; an arc that counts once lies on the outside.
            var arcs = pieces.SelectMany(piece => piece.RingArcs).SelectMany(ring => ring).Select(BorderArc.IndexOf);
            // What two of its pieces have in common is no border any more.
            foreach (var arc in arcs.CountBy(arc => arc).Where(arc => arc.Value == 1))
                outline.AddPoly(detail.Arc(arc.Key), close: false);
            return new Shape(detail.Land(pieces), outline);
        }

        public void Dispose()
        {
            Land.Dispose();
            Outline.Dispose();
        }
    }

    private sealed class Drawing(Rect bounds, SKPicture picture) : PixelDrawing(bounds)
    {
        /// <summary>
        /// The drawing owns the picture, which must live until it has been drawn, so Render doesn't
        /// dispose it.
        /// </summary>
        public override void Dispose() => picture.Dispose();

        protected override void Draw(SKCanvas canvas) => canvas.DrawPicture(picture);
    }
}
