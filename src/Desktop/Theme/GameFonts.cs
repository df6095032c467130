using System.Collections.Concurrent;
using Avalonia.Media;
using Avalonia.Platform;
using SkiaSharp;

namespace Kestrava.Desktop.Theme;

/// <summary>The game brings its own fonts: a machine may lack those for Korean, or have none at all.</summary>
public static class GameFonts
{
    private const string Folder = "avares://Kestrava.Desktop/Fonts";
    private static readonly ConcurrentDictionary<string, SKTypeface> _typefaces = new();

    public static FontManagerOptions Options { get; } = new()
    {
        DefaultFamilyName = $"{Folder}#Noto Sans",
        FontFallbacks = [.. new[] { "Noto Naskh Arabic", "Noto Sans Korean", "Noto Sans Japanese" }
            .Select(name => new FontFallback { FontFamily = new FontFamily($"{Folder}#{name}") })],
    };

    /// <summary>For small texts in Latin, Greek and Cyrillic letters.</summary>
    public static SKTypeface Regular => _typefaces.GetOrAdd("NotoSans-Regular.ttf", Load);

    /// <summary>The typeface for painters that write a text themselves, such as names on the map.</summary>
    public static SKTypeface TypefaceFor(string text) => _typefaces.GetOrAdd(FileFor(text), Load);

    private static string FileFor(string text)
    {
        foreach (var letter in text)
        {
            if (letter is >= '\u0600' and <= '\u08ff' or >= '\ufb50' and <= '\ufeff')
                return "NotoNaskhArabic-Bold.ttf";
            if (letter is >= '\u1100' and <= '\u11ff' or >= '\uac00' and <= '\ud7ff')
                return "NotoSansKR-Regular.otf";
            if (letter is >= '\u3000' and <= '\u9fff')
                return "NotoSansJP-Regular.otf";
        }
        return "NotoSans-Bold.ttf";
    }

    private static SKTypeface Load(string file)
    {
        using var stream = AssetLoader.Open(new Uri($"{Folder}/{file}"));
        return SKTypeface.FromStream(stream);
    }
}
