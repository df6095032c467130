using Kestrava.Game.Country;

namespace Kestrava.Game.Ai;

/// <summary>How far the soldiers of a country come by ship.</summary>
internal static class LandingRange
{
    /// <summary>
    /// The countries whose homeland lies across a narrow sea from the country's own. Islands far from home don't count on
    /// either side, and without a fleet there is nobody to reach.
    /// </summary>
    public static IEnumerable<int> FindCountries(ICountry country, GameWorld world)
    {
        if (country.army.Ships.Count == 0 || world.Map.GetCountry(country.CountryIndex) is not { } home)
            return [];
        return home.Homeland
            .SelectMany(province => world.Map.Shapes.BeyondNarrowSea(province.Index))
            .Select(index => world.Map.Provinces[index])
            .Where(shore => shore.countryIndex != country.CountryIndex && world.Map.GetCountry(shore.countryIndex)?.Homeland.Contains(shore) == true)
            .Select(shore => shore.countryIndex)
            .Distinct();
    }
}
