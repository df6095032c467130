using Kestrava.Desktop.Theme;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>A line of text as single letter outlines with room to be spread and bent. Sizes are multiples of the height of its capitals.</summary>
internal sealed class Lettering(string text) : IDisposable
{
    private const float FontSize = 100;

    // The same for all scripts, so that names in two of them match.
    private const float Unit = FontSize * 0.714f;

    private readonly ShapedText _text = new(text, GameFonts.Bold, FontSize);

    /// <summary>Joined scripts would fall apart between spread letters.</summary>
    public int Gaps => _text.IsJoined ? 0 : _text.Letters.Count - 1;

    public float Width => _text.Width / Unit;

    /// <summary>Adds the letters along a line.</summary>
    /// <param name="outlines">Takes their shapes.</param>
    /// <param name="boxes">Takes what each of them covers.</param>
    /// <param name="size">The height of capitals.</param>
    /// <param name="spacing">Room added between letters, in the same unit.</param>
    /// <param name="locate">Gives place and direction, in radians, at a distance from the text's middle.</param>
    public void Write(SKPath outlines, List<SKRect> boxes, float size, float spacing, Func<float, (SKPoint Place, float Angle)> locate)
    {
        var scale = size / Unit;
        using var shapes = new SKPath();
        var start = -(_text.Width * scale + Gaps * spacing) / 2;
        for (var i = 0; i < _text.Letters.Count; i++)
        {
            var letter = _text.Letters[i];
            using var outline = letter.Font.GetGlyphPath(letter.Glyph);
            if (outline is null || outline.IsEmpty)
                continue;
            // A letter turns about its middle, else wide ones stand askew on a bend.
            var middle = outline.Bounds.MidX;
            var extra = _text.IsJoined ? 0 : i * spacing;
            var (place, angle) = locate(start + (letter.Place.X + middle) * scale + extra);
            var matrix = SKMatrix.CreateTranslation(-middle, letter.Place.Y + Unit / 2)
                .PostConcat(SKMatrix.CreateScale(scale, scale))
                .PostConcat(SKMatrix.CreateRotation(angle))
                .PostConcat(SKMatrix.CreateTranslation(place.X, place.Y));
            shapes.AddPath(outline, in matrix);
            boxes.Add(matrix.MapRect(outline.TightBounds));
        }
        if (_text.IsJoined)
        {
            Join(shapes, scale);
            outlines.FillType = shapes.FillType;
        }
        outlines.AddPath(shapes);
    }

    public void Dispose() => _text.Dispose();

    /// <summary>Where letters hold on to each other, no edge may be seen between them.</summary>
    private static void Join(SKPath letters, float scale)
    {
        // At their size on the plane, and so far from its corner, they would lose parts.
        var middle = new SKPoint(letters.Bounds.MidX, letters.Bounds.MidY);
        letters.Transform(SKMatrix.CreateTranslation(-middle.X, -middle.Y).PostConcat(SKMatrix.CreateScale(1 / scale, 1 / scale)));
        letters.Simplify(letters);
        letters.Transform(SKMatrix.CreateScale(scale, scale).PostConcat(SKMatrix.CreateTranslation(middle.X, middle.Y)));
    }
}
