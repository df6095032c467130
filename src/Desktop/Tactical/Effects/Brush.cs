using Kestrava.Desktop.Map;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Draws in units of the board onto a canvas of pixels.</summary>
/// <param name="canvas">Takes the drawing.</param>
/// <param name="corner">The point of the board at the canvas's upper left corner.</param>
/// <param name="scale">Pixels per unit.</param>
internal sealed class Brush(SKCanvas canvas, SKPoint corner, float scale) : IDisposable
{
    private readonly SKPaint _cover = new();
    private readonly SKPaint _shine = new() { BlendMode = SKBlendMode.Plus };
    private readonly SKPaint _line = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };
    private readonly SKPaint _fill = new() { IsAntialias = true };

    public SKCanvas Canvas => canvas;

    public float Scale => scale;

    public SKPoint ToPixel(SKPoint point) => new((point.X - corner.X) * scale, (point.Y - corner.Y) * scale);

    public void Put(Stamp stamp, SKPoint place, SKPaint? paint = null) => stamp.Put(canvas, ToPixel(place), paint);

    /// <param name="picture">A puff of smoke, a flame, a light.</param>
    /// <param name="middle">Where its middle lies.</param>
    /// <param name="radius">Half its width.</param>
    /// <param name="opacity">From 0 to 1.</param>
    /// <param name="shines">Adds its light to what lies below instead of covering it.</param>
    /// <param name="flatness">The height by the width.</param>
    public void Puff(SKImage picture, SKPoint middle, float radius, float opacity = 1, bool shines = false, float flatness = 1)
    {
        if (opacity <= 0.01f)
            return;
        var paint = shines ? _shine : _cover;
        paint.Color = SKColors.White.Fade(opacity);
        var (pixel, reach) = (ToPixel(middle), radius * scale);
        canvas.DrawImage(picture, SKRect.Create(pixel.X - reach, pixel.Y - reach * flatness, reach * 2, reach * 2 * flatness), Paints.Smooth, paint);
    }

    public void Line(SKPoint from, SKPoint to, SKColor colour, float width)
    {
        (_line.Color, _line.StrokeWidth) = (colour, width * scale);
        canvas.DrawLine(ToPixel(from), ToPixel(to), _line);
    }

    public void Oval(SKPoint middle, float width, float height, SKColor colour)
    {
        _fill.Color = colour;
        var pixel = ToPixel(middle);
        canvas.DrawOval(pixel.X, pixel.Y, width * scale, height * scale, _fill);
    }

    /// <summary>Lets everything be drawn around a point, turned about it.</summary>
    /// <param name="place">The point.</param>
    /// <param name="degrees">Clockwise.</param>
    /// <param name="draw">Draws in units, with the point at 0, 0.</param>
    public void Turned(SKPoint place, float degrees, Action<SKCanvas> draw)
    {
        var pixel = ToPixel(place);
        canvas.Save();
        canvas.Translate(pixel.X, pixel.Y);
        canvas.Scale(scale);
        canvas.RotateDegrees(degrees);
        draw(canvas);
        canvas.Restore();
    }

    public void Dispose()
    {
        _cover.Dispose();
        _shine.Dispose();
        _line.Dispose();
        _fill.Dispose();
    }
}
