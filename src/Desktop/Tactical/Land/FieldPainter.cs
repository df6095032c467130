/*
 * Draws fields and roads for one area of the board into a bitmap that the caller then owns. Paint
 * sets up a canvas in board units, lays down each FieldBlock, then the roads on top, and copies
 * the result out. Sizes, gaps, tones and furrows come from Noise, fed with column, row and the
 * block's seed, each with its own seed offset so that they do not follow one another.
 */
using Kestrava.Desktop.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Paints what people have made of the flat ground: fields in blocks, each turned its own way, and roads.</summary>
internal sealed class FieldPainter(SKCanvas canvas, Landscape landscape)
{
    // Seen at a slant, fields are less high than wide.
    private const float Slant = 0.72f;
    private const float FurrowWidth = 4.6f;

    public static SKBitmap Paint(Terrain terrain, Landscape landscape, SKRect area, SKSizeI size, float scale)
    {
        var picture = new SKBitmap(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        // Skia draws with premultiplied alpha; ReadPixels converts to the bitmap's plain alpha,
        // which keeps a pixel's colour apart from its opacity.
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        surface.Canvas.Scale(scale);
        // Follows Scale so that the shift counts in board units: at scale 2 with area.Left 100, a
        // point at 150 lands on pixel 100.
        surface.Canvas.Translate(-area.Left, -area.Top);
        var painter = new FieldPainter(surface.Canvas, landscape);
        foreach (var block in FieldBlock.Around(terrain.Plan))
            painter.PaintBlock(block);
        painter.PaintRoads(Roads.Of(terrain));
        surface.ReadPixels(picture.Info, picture.GetPixels(), picture.RowBytes, 0, 0);
        return picture;
    }

    private void PaintBlock(FieldBlock block)
    {
        canvas.Save();
        canvas.Translate(block.Corner.X, block.Corner.Y);
        canvas.Scale(1, Slant);
        // Called last but applied first: fields are turned, then flattened, then moved. The other
        // way round, the flattening would turn with the block.
        canvas.RotateDegrees(block.Turn);
        var top = 0f;
        for (var row = 0; row < block.Rows; row++)
        {
            var height = 34 + 26 * Noise.Chance(row, 1, block.Seed);
            var left = 0f;
            for (var column = 0; column < block.Columns; column++)
            {
                var width = 44 + 46 * Noise.Chance(column, row, block.Seed + 1);
                // Some places stay empty, yet left still moves on, so the neighbours keep their
                // distance.
                if (Noise.Chance(column, row, block.Seed + 2) > 0.16f)
                    PaintField(SKRect.Create(left + 1, top + 1, width - 2, height - 2), (column, row), block.Seed);
                left += width;
            }
            top += height;
        }
        canvas.Restore();
    }

    private void PaintField(SKRect field, (int Column, int Row) place, int seed)
    {
        // Relies on Chance staying below 1, since 1 would give an index past the last tone.
        var tone = landscape.Fields[(int)(Noise.Chance(place.Column, place.Row, seed + 3) * landscape.Fields.Count)];
        using (var soil = Paints.Fill(tone.Fade(landscape.FieldStrength)))
            canvas.DrawRoundRect(field, 3, 3, soil);
        using var furrow = Paints.Line(tone.Mix(landscape.Shade, 0.45f).Fade(0.37f * landscape.FieldStrength), 1.2f);
        var runsAcross = Noise.Chance(place.Column, place.Row, seed + 4) > 0.5f;
        // A field 40 high gets eight furrows across, from 4 to 36.2.
        for (var away = 4f; away < (runsAcross ? field.Height : field.Width) - 2; away += FurrowWidth)
        {
            if (runsAcross)
                canvas.DrawLine(field.Left + 2, field.Top + away, field.Right - 2, field.Top + away, furrow);
            else
                canvas.DrawLine(field.Left + away, field.Top + 2, field.Left + away, field.Bottom - 2, furrow);
        }
    }

    private void PaintRoads(Roads roads)
    {
        var (edge, surface) = (landscape.Roadside.WithAlpha(120), landscape.Road.WithAlpha(235));
        var rut = landscape.Road.Mix(landscape.Roadside, 0.35f).WithAlpha(150);
        if (roads.Lane is { } lane)
            PaintRoad(lane, (12, edge), (8, surface));
        // Painted after the lane, to run over it where they meet. The narrow last layer splits the
        // 6 wide rut into two tracks of 1.7 each.
        if (roads.Main is { } main)
            PaintRoad(main, (17, edge), (13, surface), (6, rut), (2.6f, landscape.Road));
    }

    private void PaintRoad(SKPath road, params (float Width, SKColor Colour)[] layers)
    {
        // The order given is the order drawn, so layers must go from wide to narrow or the later
        // ones hide the earlier.
        foreach (var (width, colour) in layers)
        {
            using var paint = Paints.Line(colour, width);
            GroundKinds.DrawLying(canvas, road, paint);
        }
    }
}
