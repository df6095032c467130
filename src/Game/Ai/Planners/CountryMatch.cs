using Kestrava.Game.Core;
using Kestrava.Game.Country;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>How alike two countries are in how they are ruled, in faith and in culture, from 0 to 1.</summary>
internal static class CountryMatch
{
    private const float Indifferent = 0.5f;

    // By the numbers of both religions
    private static readonly float[,] _religions =
    {
        { 1, 0.65f, 0.65f, 0.65f, 0.65f, 0.65f, 0.65f, 0.65f, 0.65f },
        { 0.65f, 1, 0.45f, 0.52f, 0.52f, 0.68f, 0.45f, 0.5f, 0.55f },
        { 0.65f, 0.45f, 1, 0.52f, 0.52f, 0.35f, 0.45f, 0.5f, 0.55f },
        { 0.65f, 0.52f, 0.52f, 1, 0.7f, 0.52f, 0.6f, 0.5f, 0.55f },
        { 0.65f, 0.52f, 0.52f, 0.7f, 1, 0.52f, 0.7f, 0.5f, 0.55f },
        { 0.65f, 0.68f, 0.35f, 0.52f, 0.52f, 1, 0.45f, 0.5f, 0.55f },
        { 0.65f, 0.45f, 0.45f, 0.6f, 0.7f, 0.45f, 1, 0.5f, 0.55f },
        { 0.65f, 0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 1, 0.55f },
        { 0.65f, 0.55f, 0.55f, 0.55f, 0.55f, 0.55f, 0.55f, 0.55f, 1 },
    };

    public static float GetIdeologyMatch01(ICountry one, ICountry other)
    {
        var (type, otherType) = (one.government.governmentType, other.government.governmentType);
        return type == otherType ? 1 : AIDiplomacy.GetGovCompatibility01(type, otherType);
    }

    /// <summary>The more people on both sides share the main faith, the more it counts.</summary>
    public static float GetReligionMatch01(ICountry one, ICountry other)
    {
        var (economy, otherEconomy) = (one.countryEconomy, other.countryEconomy);
        var share = GetShare01(economy.dominantReligionPercentage, otherEconomy.dominantReligionPercentage);
        var match = _religions[(int)economy.dominantReligion, (int)otherEconomy.dominantReligion];
        match += 0.2f * (1 - share) * (Indifferent - match);
        return Clamp01(Indifferent + (0.85f + 0.25f * share) * (match - Indifferent));
    }

    public static float GetCultureMatch01(ICountry one, ICountry other)
    {
        var (economy, otherEconomy) = (one.countryEconomy, other.countryEconomy);
        var share = GetShare01(economy.dominantCulturePercentage, otherEconomy.dominantCulturePercentage);
        var match = GetCultureCompatibility01(economy.dominantCulture, otherEconomy.dominantCulture);
        return Clamp01(Indifferent + (0.9f + 0.2f * share) * (match - Indifferent));
    }

    private static float GetShare01(float percentage, float otherPercentage) =>
        (Clamp01(percentage / 100) + Clamp01(otherPercentage / 100)) / 2;

    private static float GetCultureCompatibility01(CultureType one, CultureType other) => (Min(one, other), Max(one, other)) switch
    {
        var (first, second) when first == second => 1,
        (CultureType.Western, CultureType.Nordic) => 0.85f,
        (CultureType.Western, CultureType.LatinAmerican) => 0.7f,
        (CultureType.Western, CultureType.Slavic) => 0.65f,
        (CultureType.Slavic, CultureType.FinnoUgric) => 0.7f,
        (CultureType.Turkic, CultureType.MiddleEastern)
            or (CultureType.MiddleEastern, CultureType.NorthAfrican)
            or (CultureType.EastAsian, CultureType.SoutheastAsian) => 0.75f,
        (CultureType.SouthAsian, CultureType.SoutheastAsian) => 0.7f,
        (CultureType.NorthAfrican, CultureType.African) => 0.6f,
        (CultureType.Slavic or CultureType.Turkic, CultureType.Caucasian) => 0.65f,
        (CultureType.Caucasian, CultureType.MiddleEastern) => 0.6f,
        (CultureType.Caucasian, _) or (_, CultureType.Caucasian) => 0.55f,
        (_, CultureType.Indigenous) => 0.4f,
        _ => Indifferent,
    };

    private static CultureType Min(CultureType one, CultureType other) => one < other ? one : other;

    private static CultureType Max(CultureType one, CultureType other) => one < other ? other : one;
}
