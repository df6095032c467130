namespace Kestrava.Game.Core;

/// <summary>Rules, data and saves know a country by its English name. The player reads it in his own language.</summary>
public static class CountryNaming
{
    private const string Rebels = " Rebel";

    private static readonly LocalizedText _rebelsString = new("revolt.country");

    /// <summary>As in a list of the player's own country.</summary>
    public static StringComparer Order => StringComparer.Create(Languages.CultureOfPlayer, ignoreCase: false);

    /// <summary>What those are called who rise in a province; only the first of them do without a number.</summary>
    public static string OfRebels(string province, int number) => province + Rebels + (number > 0 ? $" {number}" : "");

    /// <summary>Whether the texts have the name.</summary>
    public static bool IsKnown(string name) => Find(name) is not null;

    /// <summary>A name that the game does not know, such as one that the player has typed, stays as it is.</summary>
    public static string Translate(string name)
    {
        if (Find(name) is { } known)
            return known;
        return FindLandOfRebels(name) is { } land
            ? string.Format(_rebelsString[Languages.OfPlayer], land) + name[(land.Length + Rebels.Length)..]
            : name;
    }

    /// <summary>The same inside a sentence, where some languages want an article: "the Netherlands".</summary>
    public static string TranslateInSentence(string name) => Texts.LookOnlyIn(Languages.OfPlayer, $"countryName.{name}{Texts.InSentence}") ?? Translate(name);

    /// <summary>The province in which those rose who are called so; nothing if it is no name of rebels.</summary>
    public static string? FindLandOfRebels(string name)
    {
        var end = name.LastIndexOf(Rebels, StringComparison.Ordinal);
        var number = end < 0 ? "" : name[(end + Rebels.Length)..];
        return end > 0 && (number.Length == 0 || int.TryParse(number, out _)) ? name[..end] : null;
    }

    private static string? Find(string name) => Texts.Look($"countryName.{name}", Languages.OfPlayer);
}
