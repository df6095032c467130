using System.Text.Json;
using System.Text.RegularExpressions;
using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>All texts of the game: English, and beside it the one other language that was asked for last.</summary>
public static partial class Texts
{
    /// <summary>Ends the key of the form that a name takes inside a sentence. A language has it only for names that need it.</summary>
    public const string InSentence = ".inSentence";

    private static readonly Lazy<Dictionary<string, string>> _english = new(() => ReadAll(Languages.English));

    private static Dictionary<string, string> _other = [];
    private static int _otherLanguage = Languages.English;

    /// <summary>Reads English ahead of its first use.</summary>
    public static void Preload() => _ = _english.Value;

    /// <summary>The text in the given language; in English where that language lacks it; the key where both do.</summary>
    public static string Find(string key, int language) => Look(key, language) ?? key;

    /// <summary>The same, but nothing where no language has the key.</summary>
    public static string? Look(string key, int language)
    {
        if (language != Languages.English && Other(language).TryGetValue(key, out var text) && text.Length > 0)
            return text;
        return _english.Value.GetValueOrDefault(key);
    }

    /// <summary>The text of that language alone; nothing where it lacks the key.</summary>
    public static string? LookOnlyIn(int language, string key) => (language == Languages.English ? _english.Value : Other(language)).GetValueOrDefault(key);

    /// <summary>Puts names and figures into a sentence. An article that begins it gets its capital.</summary>
    public static string Fill(string sentence, params object?[] parts) => Capitalise(string.Format(sentence, parts));

    /// <summary>Gives the articles of names that begin a sentence their capitals.</summary>
    public static string Capitalise(string text) => ArticleAtStart().Replace(text, "T");

    /// <summary>
    /// Lets a name that somebody may have typed stand as it is in a text whose marks colour parts of it.
    /// Names are stored as they were typed, so this belongs where such a text is put together.
    /// </summary>
    public static string Escape(string name) => name.Replace("<", "<lt>");

    /// <summary>A country's name inside a sentence, in the player's language.</summary>
    public static string Name(CountryConfig country) => Name(country.NameInSentence);

    /// <summary>A name inside a sentence. Those of provinces are Latin in every language: kept together, two of them do not change places in Arabic.</summary>
    public static string Name(string name) => $"\u2068{Escape(name)}\u2069";

    /// <summary>What stands between the names of a list.</summary>
    public static string Comma => Languages.Codes[Languages.OfPlayer] switch
    {
        "ar" => "، ",
        "ja" => "、",
        _ => ", ",
    };

    /// <summary>Several names inside a sentence.</summary>
    public static string List(IEnumerable<string> names) => string.Join(Comma, names.Select(Name));

    /// <summary>A figure with its sign, to stand beside words. In Arabic the sign would move behind the figure.</summary>
    public static string Signed(string figure) => Languages.IsRightToLeft(Languages.OfPlayer) ? $"\u200e{figure}" : figure;

    /// <summary>All texts of a language by their keys; none where the file is missing or broken.</summary>
    public static Dictionary<string, string> ReadAll(int language)
    {
        if (language < 0 || language >= Languages.Codes.Count)
            return [];
        try
        {
            using var texts = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(Folders.Data, "texts", Languages.Codes[language] + ".json")));
            return texts.RootElement.EnumerateObject().ToDictionary(text => text.Name, text => text.Value.GetString() ?? "");
        }
        catch (Exception exception) when (exception is JsonException or ArgumentException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"The texts in \"{Languages.Codes[language]}\" could not be read: {exception.Message}");
            return [];
        }
    }

    [GeneratedRegex(@"(?<=(^|\n|[.!?] )\u2068)t(?=he )")]
    private static partial Regex ArticleAtStart();

    private static Dictionary<string, string> Other(int language)
    {
        if (language != _otherLanguage)
        {
            _other = ReadAll(language);
            _otherLanguage = language;
        }
        return _other;
    }
}
