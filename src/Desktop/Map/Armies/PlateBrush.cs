/*
 * Draws the outline, panel, flag, count, bar and icons from which PlatePainter puts a plate
 * together, straight onto the canvas it is given. Shape only builds a path, which the caller hands
 * to Panels and then disposes. Panels fills the whole outline, so it has to come before the flag,
 * count, bar and icons, which it would otherwise cover. Positions arrive in pixels, while unit
 * scales the fixed measures kept here.
 */
using Kestrava.Desktop.Pictures;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Paints the parts of which plates are made. Lengths are in units of a plate in the middle view.</summary>
internal sealed class PlateBrush(SKCanvas canvas, float unit)
{
    private const float FlagWidth = 22.5f;
    private const float FlagHeight = 15;

    private static readonly SKColor _shadow = new(0x05, 0x0A, 0x0F, 110);
    private static readonly SKColor _emptyBar = new(0x05, 0x0A, 0x0F);

    /// <summary>A friend's plate has round corners, an enemy's has pointed ends: it reads without colour too.</summary>
    public SKPath Shape(SKRect plate, Standing left, Standing right)
    {
        // The outline runs clockwise from the lower left corner. Each side is chosen for itself,
        // so the plate of a battle can be pointed at one end and round at the other.
        var path = new SKPath();
        var (corner, tip) = (4 * unit, 5.5f * unit);
        if (left == Standing.Enemy)
        {
            path.MoveTo(plate.Left, plate.Bottom);
            path.LineTo(plate.Left - tip, plate.MidY);
            path.LineTo(plate.Left, plate.Top);
        }
        else
        {
            path.MoveTo(plate.Left + corner, plate.Bottom);
            // ArcTo rounds the corner at its first point on the way to its second. The path starts
            // one radius along the lower edge because that is just where this curve begins.
            path.ArcTo(new SKPoint(plate.Left, plate.Bottom), new SKPoint(plate.Left, plate.Top), corner);
            path.ArcTo(new SKPoint(plate.Left, plate.Top), new SKPoint(plate.Right, plate.Top), corner);
        }
        if (right == Standing.Enemy)
        {
            path.LineTo(plate.Right, plate.Top);
            path.LineTo(plate.Right + tip, plate.MidY);
            path.LineTo(plate.Right, plate.Bottom);
        }
        else
        {
            path.ArcTo(new SKPoint(plate.Right, plate.Top), new SKPoint(plate.Right, plate.Bottom), corner);
            path.ArcTo(new SKPoint(plate.Right, plate.Bottom), new SKPoint(plate.Left, plate.Bottom), corner);
        }
        path.Close();
        return path;
    }

    public void Panels(SKPath shape, SKPaint fill, SKColor edge, bool isSelected)
    {
        canvas.Save();
        canvas.Translate(0, 1.5f * unit);
        using (var shadow = Paints.Fill(_shadow))
            canvas.DrawPath(shape, shadow);
        canvas.Restore();
        if (isSelected)
        {
            // The line is centred on the outline, so 3.5 units of it show outside; the fill drawn
            // next covers the inner half.
            using var halo = Paints.Line(Colours.Bright.WithAlpha(70), 7 * unit);
            canvas.DrawPath(shape, halo);
        }
        canvas.DrawPath(shape, fill);
        using var line = Paints.Line(edge, (isSelected ? 2 : 1.3f) * unit);
        canvas.DrawPath(shape, line);
    }

    public void Flag(Sprite flag, float left, float top)
    {
        var place = SKRect.Create(left, top, FlagWidth * unit, FlagHeight * unit);
        if (PictureStore.Image(flag) is { } picture)
        {
            // Flags have many shapes; each fills the place and loses what does not fit.
            var scale = Math.Max(place.Width / picture.Width, place.Height / picture.Height);
            // The larger scale wins, so no gap is left: at unit 1, a picture of 40 by 20 is scaled
            // by 0.75 to 30 by 15, and the clip cuts 3.75 from each side.
            var (width, height) = (picture.Width * scale, picture.Height * scale);
            canvas.Save();
            canvas.ClipRect(place);
            canvas.DrawImage(picture, SKRect.Create(place.MidX - width / 2, place.MidY - height / 2, width, height), Paints.Shrunk);
            canvas.Restore();
        }
        // Half a pixel inwards, a line one pixel wide stays within the flag's place. It is drawn
        // even when there is no picture.
        place.Inflate(-0.5f, -0.5f);
        using var edge = Paints.Line(SKColors.Black.WithAlpha(90), 1);
        canvas.DrawRect(place, edge);
    }

    public void Count(PlateLook look, float x, float baseline)
    {
        using var font = look.Font;
        using var ink = Paints.Fill(Colours.Text);
        canvas.DrawText(look.CountText, x, baseline, SKTextAlign.Left, font, ink);
    }

    /// <summary>A bar at the foot of a plate.</summary>
    public void Bar(SKRect plate, float share, SKColor full, SKColor rest)
    {
        // Never thinner than two pixels: at unit 0.5, three units would be only 1.5.
        var height = Math.Max(2, 3 * unit);
        var bar = SKRect.Create(plate.Left + 3 * unit, plate.Bottom - 1.6f * unit - height, plate.Width - 6 * unit, height);
        using var paint = Paints.Fill(rest);
        canvas.DrawRect(bar, paint);
        paint.Color = full;
        canvas.DrawRect(bar with { Right = bar.Left + bar.Width * share }, paint);
    }

    public void Bar(SKRect plate, float share, SKColor full) => Bar(plate, share, full, _emptyBar);

    public void Icon(Sprite icon, SKPoint middle, float height, SKColor? colour = null)
    {
        if (PictureStore.Image(icon) is not { } picture)
            return;
        // SrcIn keeps the picture's transparency and replaces its colours with the ink. Without a
        // colour the filter is null and the picture keeps its own.
        using var tint = colour is { } ink ? SKColorFilter.CreateBlendMode(ink, SKBlendMode.SrcIn) : null;
        using var paint = new SKPaint { ColorFilter = tint };
        var width = height * picture.Width / picture.Height;
        canvas.DrawImage(picture, SKRect.Create(middle.X - width / 2, middle.Y - height / 2, width, height), Paints.Shrunk, paint);
    }
}
