using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>The names of a people, or of a whole culture, in Latin letters.</summary>
public sealed class PersonCultureWideNamePool
{
    public CultureWideListType cultureType;

    /// <summary>The countries of the people. The first pool of a culture is for all others.</summary>
    [Optional] public string[] Countries = [];
    [Optional] public bool FamilyNameFirst;
    public string[] FirstNames = [];
    public string[] LastNames = [];

    /// <summary>Where women have names of their own form, such as Petrova beside Petrov.</summary>
    [Optional] public string[] WomensLastNames = [];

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
        var last = GetRandom(pool.WomensLastNames.Length > 0 && pool.IsWoman(first) ? pool.WomensLastNames : pool.LastNames);
        var parts = pool.FamilyNameFirst ? new[] { last, first } : [first, last];
        var full = string.Join(' ', parts.Where(part => !string.IsNullOrWhiteSpace(part)));
        return new GeneratedPersonVisualIdentity(first, full.Length > 0 ? full : Nobody, "");
    }

    private static string GetRandom(string[] names) => names.Length > 0 ? Dice.Looks.Pick(names) : "";
}
