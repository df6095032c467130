using Kestrava.Desktop.Theme;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Kestrava.Desktop.Map;

/// <summary>A few words over the map.</summary>
/// <param name="Text">In any of the game's languages.</param>
/// <param name="Colour">The colour of the letters.</param>
/// <param name="PixelScale">Screen pixels per unit of the interface.</param>
internal readonly record struct LabelLook(string Text, SKColor Colour, float PixelScale) : ILook
{
    private static readonly SKColor _ground = Colours.Night.WithAlpha(235);

    /// <summary>Writes the words on a dark ground, around the point at which they are put.</summary>
    public Stamp Paint()
    {
        var (text, colour, pixel) = (Text, Colour, PixelScale);
        var typeface = GameFonts.TypefaceFor(text);
        using var shaper = new SKShaper(typeface);
        using var font = new SKFont(typeface, 11 * pixel) { Subpixel = true };
        // Each word for itself: shaped together with Arabic ones, numbers would be written backwards.
        var words = text.Split(' ');
        if (text.Any(letter => letter is >= '\u0600' and <= '\u06FF'))
            Array.Reverse(words);
        var space = font.MeasureText(" ");
        var width = words.Sum(word => shaper.Shape(word, font).Width + space) - space + 12 * pixel;
        var box = SKRect.Create(-width / 2, -9 * pixel, width, 18 * pixel);
        return Stamp.Paint(SKRect.Inflate(box, 1, 1), canvas =>
        {
            using var ground = Paints.Fill(_ground);
            canvas.DrawRoundRect(box, 9 * pixel, 9 * pixel, ground);
            using var edge = Paints.Line(colour.WithAlpha(110), pixel);
            canvas.DrawRoundRect(box, 9 * pixel, 9 * pixel, edge);
            using var ink = Paints.Fill(colour);
            var left = box.Left + 6 * pixel;
            foreach (var word in words)
            {
                canvas.DrawShapedText(shaper, word, left, 4 * pixel, font, ink);
                left += shaper.Shape(word, font).Width + space;
            }
        });
    }
}
