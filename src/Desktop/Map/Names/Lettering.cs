using Kestrava.Desktop.Theme;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Kestrava.Desktop.Map;

/// <summary>A line of text as single letter outlines with room to be spread and bent. Sizes are multiples of the height of its capitals.</summary>
internal sealed class Lettering : IDisposable
{
    private const float FontSize = 100;
    private const char FirstArabic = '\u0600';
    private const char LastArabic = '\u06FF';

    private readonly SKFont _font;
    private readonly SKShaper.Result _letters;
    private readonly float _unit;
    private readonly bool _isJoined;

    public Lettering(string text)
    {
        var typeface = GameFonts.TypefaceFor(text);
        _font = new SKFont(typeface, FontSize);
        using var shaper = new SKShaper(typeface);
        _letters = shaper.Shape(text, _font);
        _unit = _font.Metrics.CapHeight > 0 ? _font.Metrics.CapHeight : FontSize * 0.7f;
        _isJoined = text.Any(letter => letter is >= FirstArabic and <= LastArabic);
    }

    /// <summary>Joined scripts would fall apart between spread letters.</summary>
    public int Gaps => _isJoined ? 0 : _letters.Codepoints.Length - 1;

    public float Width => _letters.Width / _unit;

    /// <summary>Adds the letters along a line.</summary>
    /// <param name="outlines">Takes their shapes.</param>
    /// <param name="boxes">Takes what each of them covers.</param>
    /// <param name="size">The height of capitals.</param>
    /// <param name="spacing">Room added between letters, in the same unit.</param>
    /// <param name="locate">Gives place and direction, in radians, at a distance from the text's middle.</param>
    public void Write(SKPath outlines, List<SKRect> boxes, float size, float spacing, Func<float, (SKPoint Place, float Angle)> locate)
    {
        var scale = size / _unit;
        var start = -(_letters.Width * scale + Gaps * spacing) / 2;
        for (var i = 0; i < _letters.Codepoints.Length; i++)
        {
            using var outline = _font.GetGlyphPath((ushort)_letters.Codepoints[i]);
            if (outline is null || outline.IsEmpty)
                continue;
            // A letter turns about its middle, else wide ones stand askew on a bend.
            var middle = outline.Bounds.MidX;
            var extra = _isJoined ? 0 : i * spacing;
            var (place, angle) = locate(start + (_letters.Points[i].X + middle) * scale + extra);
            var matrix = SKMatrix.CreateTranslation(-middle, _letters.Points[i].Y + _unit / 2)
                .PostConcat(SKMatrix.CreateScale(scale, scale))
                .PostConcat(SKMatrix.CreateRotation(angle))
                .PostConcat(SKMatrix.CreateTranslation(place.X, place.Y));
            outlines.AddPath(outline, in matrix);
            boxes.Add(matrix.MapRect(outline.TightBounds));
        }
    }

    public void Dispose() => _font.Dispose();
}
