using Kestrava.Game.Country;

namespace Kestrava.Game.Ai;

/// <summary>How far the soldiers of a country come on foot; <see cref="LandingRange"/> tells how far by ship.</summary>
internal static class MarchingRange
{
    /// <summary>
    /// The countries that border on what a country and its allies own. Where that is in several pieces, only the one with
    /// most of the country's own land counts: from a distant colony nobody wages a war.
    /// </summary>
    public static IReadOnlySet<int> FindCountries(ICountry country, GameWorld world)
    {
        HashSet<int> friends = [country.CountryIndex, .. country.diplomaticReletions.Allies.OfType<CountryAI>().Select(ally => ally.CountryIndex)];
        HashSet<int> seen = [], widest = [];
        var mostLand = 0;
        foreach (var province in country.provinces)
        {
            if (seen.Contains(province.Index))
                continue;
            var reached = world.Map.Shapes.FindAllOnFoot(province.Centre, index => friends.Contains(GetOwner(index)));
            seen.UnionWith(reached);
            var land = reached.Count(index => GetOwner(index) == country.CountryIndex);
            if (land > mostLand)
                (mostLand, widest) = (land, [.. reached.Select(GetOwner)]);
        }
        widest.ExceptWith(friends);
        return widest;

        int GetOwner(int province) => world.Map.Provinces[province].countryIndex;
    }
}
