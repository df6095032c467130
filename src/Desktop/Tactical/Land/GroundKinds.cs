using System.Numerics;
using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Where hills, water and woods lie on the flat board. Their edges are soft.</summary>
internal sealed class GroundKinds
{
    // Points lie two units apart: edges are much softer than that.
    private const float Step = 2;

    // Lines on the ground are drawn upright and then laid down: what runs across the view becomes thinner.
    private const float Slant = 0.66f;
    private const float RiverWidth = 46;

    private static readonly SKColor _hill = new(255, 0, 0);
    private static readonly SKColor _water = new(0, 255, 0);
    private static readonly SKColor _wood = new(0, 0, 255);

    private readonly SKPoint _corner;
    private readonly int _width;
    private readonly int _height;
    private readonly Vector3[] _points;

    public GroundKinds(BoardPlan plan, Waterway water, SKRect area)
    {
        (_corner, _width, _height) = (area.Location, (int)(area.Width / Step) + 2, (int)(area.Height / Step) + 2);
        using var picture = new SKBitmap(new SKImageInfo(_width, _height, SKColorType.Bgra8888, SKAlphaType.Opaque));
        using (var canvas = new SKCanvas(picture))
        {
            canvas.Clear(SKColors.Black);
            canvas.Scale(1 / Step);
            canvas.Translate(-area.Left, -area.Top);
            PaintCells(canvas, plan, CellType.Mountain, 0.9f, _hill, softness: 12);
            PaintCells(canvas, plan, CellType.Forest, 0.98f, _wood, softness: 7);
            PaintRivers(canvas, water);
        }
        _points = [.. picture.Pixels.Select(pixel => new Vector3(pixel.Red, pixel.Green, pixel.Blue) / 255)];
    }

    /// <summary>How much there is at a point, from 0 to 1 each: of a hill, of water, of a wood.</summary>
    public Vector3 At(float x, float y)
    {
        x = Math.Clamp((x - _corner.X) / Step - 0.5f, 0, _width - 1.01f);
        y = Math.Clamp((y - _corner.Y) / Step - 0.5f, 0, _height - 1.01f);
        var (column, row) = ((int)x, (int)y);
        var i = row * _width + column;
        var upper = Vector3.Lerp(_points[i], _points[i + 1], x - column);
        var lower = Vector3.Lerp(_points[i + _width], _points[i + _width + 1], x - column);
        return Vector3.Lerp(upper, lower, y - row);
    }

    private static void PaintCells(SKCanvas canvas, BoardPlan plan, CellType ground, float size, SKColor colour, float softness)
    {
        using var cells = new SKPath();
        foreach (var hex in plan.All(ground))
            cells.AddPoly([.. Enumerable.Range(0, Hex.Sides).Select(corner => BoardPlan.Corner(hex, corner, size))]);
        using var paint = Soft(colour, softness);
        canvas.DrawPath(cells, paint);
    }

    private static void PaintRivers(SKCanvas canvas, Waterway water)
    {
        using var paint = Soft(_water, 5);
        (paint.Style, paint.StrokeWidth, paint.StrokeCap, paint.StrokeJoin) = (SKPaintStyle.Stroke, RiverWidth, SKStrokeCap.Round, SKStrokeJoin.Round);
        foreach (var course in water.Courses)
            DrawLying(canvas, course, paint);
    }

    /// <summary>Draws a line that lies on the ground.</summary>
    public static void DrawLying(SKCanvas canvas, SKPath line, SKPaint paint)
    {
        using var upright = new SKPath(line);
        upright.Transform(SKMatrix.CreateScale(1, 1 / Slant));
        canvas.Save();
        canvas.Scale(1, Slant);
        canvas.DrawPath(upright, paint);
        canvas.Restore();
    }

    private static SKPaint Soft(SKColor colour, float softness) => new()
    {
        IsAntialias = true,
        Color = colour,
        BlendMode = SKBlendMode.Plus,
        MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, softness),
    };
}
