/*
 * Draws a finished MapFrame from the ground up: areas, rings, lines, then icons. Areas and rings
 * are drawn through the view's matrix, in plane coordinates. Lines and icons come after the matrix
 * is taken off again and convert their points with ToPicture, which keeps line widths and pictures
 * in plain pixels. Nothing in the frame is changed, so it can be drawn again.
 */
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Draws what lies over the land.</summary>
internal static class FramePainter
{
    public static void Paint(SKCanvas canvas, MapFrame frame)
    {
        canvas.Save();
        canvas.Concat(frame.View.Matrix);
        PaintAreas(canvas, frame);
        PaintRings(canvas, frame);
        // Must come before the lines and icons, or the view would be applied to their points
        // twice.
        canvas.Restore();
        PaintLines(canvas, frame);
        PaintIcons(canvas, frame);
    }

    private static void PaintAreas(SKCanvas canvas, MapFrame frame)
    {
        using var fill = new SKPaint { IsAntialias = true };
        using var outline = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round };
        foreach (var area in frame.Areas)
        {
            fill.Color = area.Fill;
            canvas.DrawPath(area.Shape, fill);
            if (area.OutlineWidth <= 0)
                continue;
            outline.Color = area.Outline;
            // The matrix scales strokes too: at a scale of 4, a width of 2.4 becomes 0.6 here and
            // 2.4 pixels on the screen.
            outline.StrokeWidth = area.OutlineWidth / frame.View.Scale;
            canvas.DrawPath(area.Shape, outline);
        }
    }

    private static void PaintRings(SKCanvas canvas, MapFrame frame)
    {
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var ring in frame.Rings)
        {
            paint.Color = ring.Colour;
            // With the even-odd rule, the inner oval cuts a hole into the outer one. A start of 0
            // needs no hole and gives a full disc.
            using var band = new SKPath { FillType = SKPathFillType.EvenOdd };
            band.AddOval(Shrink(ring.Bounds, ring.End));
            if (ring.Start > 0)
                band.AddOval(Shrink(ring.Bounds, ring.Start));
            canvas.DrawPath(band, paint);
        }
    }

    private static SKRect Shrink(SKRect box, float share)
    {
        // Inflate moves both sides, hence the half: a width of 100 and a share of 0.6 take 20 off
        // each side and leave 60. The box is a copy, so the frame's bounds stay as they are.
        box.Inflate(-box.Width * (1 - share) / 2, -box.Height * (1 - share) / 2);
        return box;
    }

    private static void PaintLines(SKCanvas canvas, MapFrame frame)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        foreach (var line in frame.Lines)
        {
            using var path = new SKPath();
            path.AddPoly(Array.ConvertAll(line.Points, frame.View.ToPicture), close: false);
            var length = line.Dash * frame.View.Scale;
            // A shift of 1 is a whole dash and gap, after which the pattern looks the same. With a
            // length of 10, a shift of 0.25 gives a phase of -5 and moves the dashes 5 pixels
            // towards the line's end.
            using var dash = length > 0 ? SKPathEffect.CreateDash([length, length], -line.DashShift * 2 * length) : null;
            paint.Color = line.Colour;
            paint.StrokeWidth = line.Width;
            // Set even when null, as the paint is shared and a solid line would otherwise keep the
            // dashes of the one before.
            paint.PathEffect = dash;
            canvas.DrawPath(path, paint);
        }
    }

    private static void PaintIcons(SKCanvas canvas, MapFrame frame)
    {
        foreach (var icon in frame.Icons)
        {
            var place = frame.View.ToPicture(icon.Place);
            var (left, top) = (place.X - icon.Picture.Width / 2f, place.Y - icon.Picture.Height / 2f);
            if (icon.Angle == 0)
            {
                // Whole pixels keep small pictures sharp and let Skia copy instead of blending between neighbours.
                canvas.DrawImage(icon.Picture, MathF.Round(left), MathF.Round(top));
                continue;
            }
            // Turns around the picture's centre; the saved state keeps the turn from reaching the
            // next icon.
            canvas.Save();
            canvas.RotateRadians(icon.Angle, place.X, place.Y);
            canvas.DrawImage(icon.Picture, left, top, new SKSamplingOptions(SKFilterMode.Linear));
            canvas.Restore();
        }
    }
}
