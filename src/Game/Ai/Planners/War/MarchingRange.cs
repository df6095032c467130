using Kestrava.Game.Country;

namespace Kestrava.Game.Ai;

/// <summary>How far the soldiers of a country come on foot: the computer's armies do not go to sea for a war.</summary>
internal static class MarchingRange
{
    /// <summary>
    /// The countries that border on what a country and its allies own. Where that is in several pieces, only the one with
    /// most of the country's own land counts: from a distant colony nobody wages a war.
    /// </summary>
    public static HashSet<int> FindCountries(ICountry country, GameWorld world)
    {
        HashSet<int> friends = [country.CountryIndex, .. country.diplomaticReletions.Allies.OfType<CountryAI>().Select(ally => ally.CountryIndex)];
        HashSet<int> seen = [], widest = [];
        var mostLand = 0;
        foreach (var province in country.provinces)
        {
            if (!seen.Add(province.Index))
                continue;
            var (land, countries) = Explore(province.Index);
            if (land > mostLand)
                (mostLand, widest) = (land, countries);
        }
        return widest;

        (int OwnLand, HashSet<int> Countries) Explore(int start)
        {
            var land = 0;
            HashSet<int> countries = [];
            var open = new Stack<int>([start]);
            while (open.TryPop(out var index))
            {
                var province = world.Map.Provinces[index];
                if (province.countryIndex == country.CountryIndex)
                    land++;
                foreach (var next in province.neighbours)
                {
                    var owner = world.Map.Provinces[next].countryIndex;
                    if (!friends.Contains(owner))
                        countries.Add(owner);
                    else if (seen.Add(next))
                        open.Push(next);
                }
            }
            return (land, countries);
        }
    }
}
