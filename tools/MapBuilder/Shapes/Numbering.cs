using Kestrava.MapBuilder.Sources;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>
/// Gives every province its place in the list, which saves and data refer to for ever: country by country, from
/// west to east, around the few that have a fixed number.
/// </summary>
public static class Numbering
{
    /// <summary>The provinces in order. The first one gets number 1, since 0 stands for "none".</summary>
    public static List<Province> Sort(IReadOnlyList<Province> provinces, IReadOnlyList<Country> countries, Places places)
    {
        var numbers = countries.Where(country => country.Code.Length > 0).ToDictionary(country => country.Code, country => country.Index);
        var fixedOnes = places.Provinces.ToDictionary(place => place.Index, place => provinces.Single(province => IsAt(province, place)));
        var others = new Queue<Province>(provinces
            .Except(fixedOnes.Values)
            .OrderBy(province => numbers[province.Owners.In2025])
            .ThenBy(province => province.Land.EnvelopeInternal.Centre.X));
        return [.. Enumerable.Range(1, provinces.Count).Select(index => fixedOnes.TryGetValue(index, out var province) ? province : others.Dequeue())];
    }

    private static bool IsAt(Province province, FixedProvince place) => place.Regions.All(province.Regions.Contains);
}
