using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>The typefaces that the map's own painters use.</summary>
internal static class MapFonts
{
    public static SKTypeface Regular { get; } = SKTypeface.Default;

    public static SKTypeface Bold { get; } = SKTypeface.FromFamilyName(null, SKFontStyle.Bold);

    public static SKTypeface For(string text) => Bold;
}
