using System.Collections.Concurrent;
using Kestrava.Desktop.Theme;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Kestrava.Desktop.Map;

/// <summary>
/// The letters of a name side by side, in any of the game's languages. A state that was born in a province may bear two
/// scripts in its name: each is written in its own typeface.
/// </summary>
internal sealed class ShapedText : IDisposable
{
    private const char FirstArabic = '\u0600';
    private const char LastArabic = '\u06FF';

    // Making one takes ten times as long as shaping a name.
    private static readonly ConcurrentDictionary<SKTypeface, SKShaper> _shapers = [];

    private readonly List<SKFont> _fonts = [];
    private readonly List<ShapedLetter> _letters = [];

    /// <param name="text">The name.</param>
    /// <param name="usual">The typeface for what Noto Sans writes.</param>
    /// <param name="size">The size of the font.</param>
    public ShapedText(string text, SKTypeface usual, float size)
    {
        IsJoined = text.Any(letter => letter is >= FirstArabic and <= LastArabic);
        var parts = Split(text, usual);
        // Arabic runs from right to left, and with it the order of all parts.
        if (IsJoined)
            parts.Reverse();
        foreach (var (part, typeface) in parts)
            Add(part, new SKFont(typeface, size) { Subpixel = true });
    }

    public IReadOnlyList<ShapedLetter> Letters => _letters;

    public float Width { get; private set; }

    /// <summary>Letters that hold on to each other must not be spread.</summary>
    public bool IsJoined { get; }

    /// <summary>All letters as they stand, to be drawn again and again.</summary>
    public SKTextBlob? ToBlob()
    {
        using var builder = new SKTextBlobBuilder();
        foreach (var font in _fonts)
        {
            var letters = _letters.Where(letter => letter.Font == font).ToList();
            builder.AddPositionedRun([.. letters.Select(letter => letter.Glyph)], font, [.. letters.Select(letter => letter.Place)]);
        }
        return builder.Build();
    }

    public void Dispose()
    {
        foreach (var font in _fonts)
            font.Dispose();
    }

    private void Add(string text, SKFont font)
    {
        _fonts.Add(font);
        var shaped = _shapers.GetOrAdd(font.Typeface, typeface => new SKShaper(typeface)).Shape(text, font);
        for (var i = 0; i < shaped.Codepoints.Length; i++)
            _letters.Add(new ShapedLetter(font, (ushort)shaped.Codepoints[i], shaped.Points[i] + new SKPoint(Width, 0)));
        Width += shaped.Width;
    }

    /// <summary>Parts that one typeface can write. Spaces stay with what stands before them.</summary>
    private static List<(string Text, SKTypeface Typeface)> Split(string text, SKTypeface usual)
    {
        var parts = new List<(string Text, SKTypeface Typeface)>();
        foreach (var letter in text)
        {
            var typeface = GameFonts.ForeignTypefaceFor(letter) ?? usual;
            if (parts.Count > 0 && (letter == ' ' || parts[^1].Typeface == typeface))
                parts[^1] = (parts[^1].Text + letter, parts[^1].Typeface);
            else
                parts.Add(($"{letter}", typeface));
        }
        return parts;
    }
}

/// <summary>A letter, or several that have grown together, and where it stands on the line.</summary>
internal readonly record struct ShapedLetter(SKFont Font, ushort Glyph, SKPoint Place);
