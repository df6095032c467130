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
        return new Stamp(surface.Snapshot(), area.Location);
    }

    // Whole pixels keep small pictures sharp and let Skia copy instead of blending between neighbours.
    public void Put(SKCanvas canvas, SKPoint place) =>
        canvas.DrawImage(Picture, MathF.Round(place.X) + Corner.X, MathF.Round(place.Y) + Corner.Y);
}
