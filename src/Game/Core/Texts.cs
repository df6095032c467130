using System.Text.Json;
using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>All texts of the game: English, and beside it the one other language that was asked for last.</summary>
public static class Texts
{
    private static readonly Lazy<Dictionary<string, string>> _english = new(() => Read(Languages.English));

    private static Dictionary<string, string> _other = [];
    private static int _otherLanguage = Languages.English;

    /// <summary>Reads English ahead of its first use.</summary>
    public static void Preload() => _ = _english.Value;

    /// <summary>The text in the given language; in English where that language lacks it; the key where both do.</summary>
    public static string Find(string key, int language)
    {
        if (language != Languages.English && Other(language).TryGetValue(key, out var text) && text.Length > 0)
            return text;
        return _english.Value.GetValueOrDefault(key, key);
    }

    public static string FileOf(int language) => Path.Combine(Folders.Data, "texts", Languages.Codes[language] + ".json");

    private static Dictionary<string, string> Other(int language)
    {
        if (language != _otherLanguage)
        {
            _other = Read(language);
            _otherLanguage = language;
        }
        return _other;
    }

    private static Dictionary<string, string> Read(int language)
    {
        if (language < 0 || language >= Languages.Codes.Count)
            return [];
        try
        {
            using var texts = JsonDocument.Parse(File.ReadAllBytes(FileOf(language)));
            return texts.RootElement.EnumerateObject().ToDictionary(text => text.Name, text => text.Value.GetString() ?? "");
        }
        catch (Exception exception) when (exception is JsonException or ArgumentException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"The texts in \"{Languages.Codes[language]}\" could not be read: {exception.Message}");
            return [];
        }
    }
}
