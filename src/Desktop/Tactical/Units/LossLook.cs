/*
 * Draws a text with its middle at x = 0 and its baseline at y = 0, first as a dark edge and then
 * in its colour on top. One shaper and font both measure and draw it, so the width that centres it
 * matches the letters.
 */
using Kestrava.Desktop.Map;
using Kestrava.Desktop.Theme;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Kestrava.Desktop.Tactical;

/// <summary>What a hit has cost, in large letters with a dark edge.</summary>
internal sealed record LossLook(string Text, SKColor Colour, float Size, float Scale) : ILook
{
    private static readonly SKColor _edge = new(0x24, 0x08, 0x08, 225);

    public Stamp Paint()
    {
        var typeface = GameFonts.TypefaceFor(Text);
        using var shaper = new SKShaper(typeface);
        using var font = new SKFont(typeface, Size * Scale) { Subpixel = true };
        var width = shaper.Shape(Text, font).Width;
        return Stamp.Paint(new SKRect(-width / 2 - 4 * Scale, -Size * 1.3f * Scale, width / 2 + 4 * Scale, Size * 0.5f * Scale), canvas =>
        {
            // The edge grows with the letters: 5 units wide at Size 23, 10 at Size 46.
            using var edge = Paints.Line(_edge, 5 * Scale * Size / 23);
            canvas.DrawShapedText(shaper, Text, -width / 2, 0, font, edge);
            using var ink = Paints.Fill(Colour);
            canvas.DrawShapedText(shaper, Text, -width / 2, 0, font, ink);
        });
    }
}
