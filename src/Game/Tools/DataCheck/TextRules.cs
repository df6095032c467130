using System.Text.Json;
using System.Text.RegularExpressions;
using Kestrava.Game.Core;

namespace Kestrava.Game.Tools;

/// <summary>Every text that data or code name exists, in all languages, with the same placeholders.</summary>
internal static partial class TextRules
{
    public static void Check(StaticDataService data, DataReport report)
    {
        var english = Read(Languages.English);
        report.Count("texts", english.Count);
        foreach (var (place, text) in RecordWalker.Find<LocalizedText>(data))
        {
            if (!string.IsNullOrEmpty(text.Key))
                report.Require(english.ContainsKey(text.Key), $"{place}: there is no text {text.Key}.");
        }
        foreach (var key in CodeTexts.Find(typeof(TextRules).Assembly, typeof(LocalizedText)))
            report.Require(english.ContainsKey(key), $"The code names a text {key} that does not exist.");
        for (var language = Languages.English + 1; language < Languages.Codes.Count; language++)
            Compare(english, Read(language), Languages.Codes[language], report);
    }

    private static void Compare(Dictionary<string, string> english, Dictionary<string, string> other, string code, DataReport report)
    {
        var missing = english.Keys.Where(key => english[key].Length > 0 && string.IsNullOrEmpty(other.GetValueOrDefault(key))).ToList();
        report.Require(missing.Count == 0, $"{code}.json lacks {missing.Count} texts, first {missing.FirstOrDefault()}.");
        foreach (var (key, text) in other)
        {
            if (!english.TryGetValue(key, out var original))
                report.Require(false, $"{code}.json has a text {key} that English lacks.");
            else
                report.Require(Placeholders(text) == Placeholders(original) || text.Length == 0, $"{code}.json: {key} has other placeholders than in English.");
        }
    }

    private static Dictionary<string, string> Read(int language) =>
        File.Exists(Texts.FileOf(language))
            ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(Texts.FileOf(language)))!
            : [];

    private static string Placeholders(string text) =>
        string.Join(' ', Placeholder().Matches(text).Select(match => match.Value).Order(StringComparer.Ordinal));

    [GeneratedRegex(@"\{\d[^}]*\}")]
    private static partial Regex Placeholder();
}
