using System.Text.RegularExpressions;
using Kestrava.MapBuilder.Sources;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>Names for provinces: that of the region if it is whole, else that of the largest town.</summary>
public static partial class Naming
{
    /// <summary>The names in the order of the provinces, no two alike in one country.</summary>
    public static List<string> Choose(IReadOnlyList<Province> provinces, IReadOnlyList<IReadOnlyList<Town>> towns, Places places)
    {
        var taken = new HashSet<(string Country, string Name)>();
        var names = new List<string>();
        for (var i = 0; i < provinces.Count; i++)
        {
            var country = provinces[i].Owners.In2025;
            var place = places.Provinces.FirstOrDefault(place => place.Index == i + 1);
            var name = (place is null ? Candidates(provinces[i], towns[i]) : [place.Name]).First(candidate => taken.Add((country, candidate)));
            names.Add(name);
        }
        return names;
    }

    private static IEnumerable<string> Candidates(Province province, IReadOnlyList<Town> towns)
    {
        if (province.RegionName is { } region && !Nameless().IsMatch(Short(region)))
            yield return Short(region);
        foreach (var town in towns)
            yield return town.Name;
        var rest = province.RegionName ?? province.Regions[0];
        yield return Short(rest);
        for (var number = 2; ; number++)
            yield return $"{Short(rest)} {number}";
    }

    /// <summary>Leaves out what kind of region it is.</summary>
    private static string Short(string region) => Kind().Replace(region, "");

    [GeneratedRegex("^(Autonomous Republic of|Republic of|Emirate of|Community of|State of|Free Hanseatic|Autonomous Region of|Region of) | (Economic Prefecture|Prefecture|Province|Voivodeship|District|Krai|Oblast|Region|Governorate|Canton|Zone|Parish|County|Republic|Autonomous Okrug|Community Development Council|Regional Corporation|Department|Municipality)$")]
    private static partial Regex Kind();

    /// <summary>A quarter of heaven says little on a world map.</summary>
    [GeneratedRegex("^((North|South|East|West|Centr|Cent|Upper|Lower|Middle|Capital)(ern|al|re|er)?[ -]?)+$")]
    private static partial Regex Nameless();
}
