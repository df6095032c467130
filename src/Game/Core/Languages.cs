using System.Globalization;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Core;

/// <summary>The languages of the interface. A language's number is its place in the list and is stored with the profile.</summary>
public static class Languages
{
    public const int English = 0;

    public static IReadOnlyList<string> Codes { get; } =
        ["en", "uk", "es", "pt", "fr", "id", "vi", "ar", "ko", "de", "ja", "it", "tr", "ru", "ms", "pl"];

    /// <summary>The name that its own speakers give the language, as it stands at the start of a line.</summary>
    public static string NameOf(int language)
    {
        var culture = CultureInfo.GetCultureInfo(Codes[language]);
        return culture.TextInfo.ToUpper(culture.NativeName[..1]) + culture.NativeName[1..];
    }

    public static bool IsRightToLeft(int language) => Codes[language] == "ar";

    /// <summary>The number of the language that the player reads now.</summary>
    public static int OfPlayer => AllServices.Container.Single<IGameData>()?.gameLanguage ?? English;
}
