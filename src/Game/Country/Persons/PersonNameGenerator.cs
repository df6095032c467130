using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>The names of a culture, in Latin letters.</summary>
public sealed class PersonCultureWideNamePool
{
    public CultureWideListType cultureType;
    [Optional] public bool FamilyNameFirst;
    public string[] FirstNames = [];
    public string[] LastNames = [];

    /// <summary>So many of the first names are women's; they stand at the end.</summary>
    [Optional] public int WomenCount = 3;

    public bool IsWoman(string firstName) => Array.IndexOf(FirstNames, firstName) >= FirstNames.Length - WomenCount;
}

/// <summary>Who a generated person is to the eye: a name and the key of a portrait.</summary>
public readonly record struct GeneratedPersonVisualIdentity(string firstName, string fullName, string imageId);

/// <summary>Makes up names that fit a culture.</summary>
public static class PersonNameGenerator
{
    private const string Nobody = "Unknown Person";

    public static GeneratedPersonVisualIdentity GenerateIdentity(PersonCultureWideNamePool pool)
    {
        var first = GetRandom(pool.FirstNames);
        var last = GetRandom(pool.LastNames);
        var parts = pool.FamilyNameFirst ? new[] { last, first } : [first, last];
        var full = string.Join(' ', parts.Where(part => !string.IsNullOrWhiteSpace(part)));
        return new GeneratedPersonVisualIdentity(first, full.Length > 0 ? full : Nobody, "");
    }

    private static string GetRandom(string[] names) => names.Length > 0 ? Dice.Looks.Pick(names) : "";
}
