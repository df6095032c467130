using System.Globalization;
using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>The languages of the interface. A language's number is its place in the list and is stored with the profile.</summary>
public static class Languages
{
    public const int English = 0;

    public static IReadOnlyList<string> Codes { get; } =
        ["en", "uk", "es", "pt", "fr", "id", "vi", "ar", "ko", "de", "ja", "it", "tr", "ru", "ms", "pl"];

    /// <summary>The names that their own speakers give the languages. The system knows them too, but takes long to find them.</summary>
    public static IReadOnlyList<string> Names { get; } =
    [
        "English", "Українська", "Español", "Português", "Français", "Bahasa Indonesia", "Tiếng Việt", "العربية",
        "한국어", "Deutsch", "日本語", "Italiano", "Türkçe", "Русский", "Bahasa Melayu", "Polski",
    ];

    public static bool IsRightToLeft(int language) => Codes[language] == "ar";

    /// <summary>The number of the language that the player reads now. His profile sets it.</summary>
    public static int OfPlayer { get; set; }

    /// <summary>The one that he has chosen. Until then a new player reads that of his device.</summary>
    public static int Chosen
    {
        get
        {
            var language = Preferences.GetInt("Language", Codes.ToList().IndexOf(Device.LanguageCode));
            return language >= 0 && language < Codes.Count ? language : English;
        }
    }

    /// <summary>The order of letters and the capitals that he is used to.</summary>
    public static CultureInfo CultureOfPlayer => CultureInfo.GetCultureInfo(Codes[OfPlayer]);
}
