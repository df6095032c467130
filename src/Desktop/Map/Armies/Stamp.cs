using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>A small picture in its final size, painted once and then only copied.</summary>
/// <param name="Picture">Its pixels.</param>
/// <param name="Corner">Where its upper left corner lies, seen from the point at which it is put.</param>
internal sealed record Stamp(SKImage Picture, SKPoint Corner)
{
    /// <param name="bounds">What the painter may cover around its point.</param>
    /// <param name="paint">Draws with that point at 0, 0.</param>
    public static Stamp Paint(SKRect bounds, Action<SKCanvas> paint)
    {
        var area = SKRectI.Ceiling(bounds, outwards: true);
        using var surface = SKSurface.Create(new SKImageInfo(area.Width, area.Height));
        surface.Canvas.Translate(-area.Left, -area.Top);
        paint(surface.Canvas);
        var used = UsedPart(surface);
        return new Stamp(surface.Snapshot(used), new SKPoint(area.Left + used.Left, area.Top + used.Top));
    }

    // Whole pixels keep small pictures sharp and let Skia copy instead of blending between neighbours.
    public void Put(SKCanvas canvas, SKPoint place, SKPaint? paint = null) =>
        canvas.DrawImage(Picture, MathF.Round(place.X) + Corner.X, MathF.Round(place.Y) + Corner.Y, paint);

    /// <summary>Leaves out the empty edge: copying nothing takes as long as copying something.</summary>
    private static SKRectI UsedPart(SKSurface surface)
    {
        using var pixels = surface.PeekPixels();
        var (width, height) = (pixels.Width, pixels.Height);
        var colours = pixels.GetPixelSpan<uint>();
        var used = new SKRectI(width, height, 0, 0);
        for (var y = 0; y < height; y++)
        {
            var row = colours.Slice(y * width, width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0)
                continue;
            used = new SKRectI(Math.Min(used.Left, first), Math.Min(used.Top, y), Math.Max(used.Right, row.LastIndexOfAnyExcept(0u) + 1), y + 1);
        }
        return used.Right > 0 ? used : new SKRectI(0, 0, 1, 1);
    }
}
