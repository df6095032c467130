using System.Text.RegularExpressions;
using Kestrava.MapBuilder.Sources;
using NetTopologySuite.Geometries;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>Names for provinces: that of the region if it is whole, else that of the largest town.</summary>
public static partial class Naming
{
    /// <summary>The names in the order of the provinces, no two alike in one country.</summary>
    public static List<string> Choose(IReadOnlyList<Province> provinces, IReadOnlyList<IReadOnlyList<Town>> towns, IReadOnlyList<Country> countries, Places places)
    {
        // A province named like its country would be taken for it, unless it is all there is.
        var taken = provinces.GroupBy(province => province.Owners.In2025)
            .Where(country => country.Count() > 1)
            .Select(country => (country.Key, countries.Single(entry => entry.Code == country.Key).Name))
            .Concat(places.Provinces.Select(place => (provinces[place.Index - 1].Owners.In2025, place.Name)))
            .ToHashSet();
        var fixedNames = places.Provinces.ToDictionary(place => place.Index - 1, place => place.Name);
        return
        [
            .. provinces.Select((province, i) =>
                fixedNames.GetValueOrDefault(i) ?? Candidates(province, towns[i], provinces).First(name => taken.Add((province.Owners.In2025, name)))),
        ];
    }

    private static IEnumerable<string> Candidates(Province province, IReadOnlyList<Town> towns, IReadOnlyList<Province> provinces)
    {
        var region = Short(province.RegionName);
        if (province.IsWhole && !Nameless().IsMatch(region))
            yield return region;
        foreach (var town in towns.Take(5))
            yield return Short(town.Name);

        // Nobody lives here: it is called after its side of the region.
        yield return $"{Side(province, provinces)} {region}";
        yield return region;
        for (var number = 2; ; number++)
            yield return $"{Side(province, provinces)} {region} {number}";
    }

    /// <summary>On which side of its region a province lies.</summary>
    private static string Side(Province province, IReadOnlyList<Province> provinces)
    {
        var region = new Envelope();
        foreach (var piece in provinces.Where(other => other.Regions[0] == province.Regions[0]))
            region.ExpandToInclude(piece.Land.EnvelopeInternal);
        var x = (province.Land.Centroid.X - region.Centre.X) / region.Width;
        var y = (province.Land.Centroid.Y - region.Centre.Y) / region.Height;
        return Math.Abs(x) > Math.Abs(y) ? x > 0 ? "East" : "West" : y > 0 ? "North" : "South";
    }

    /// <summary>Leaves out what kind of region it is.</summary>
    private static string Short(string region) => Kind().Replace(region, "");

    [GeneratedRegex(@"^(Autonomous Republic of|Republic of|Emirate of|Community of|State of|Free Hanseatic|Autonomous Region of|Region of) | (Economic Prefecture|Prefecture|Province|Voivodeship|District|Krai|Oblast|Region|Governorate|Canton|Zone|Parish|County|Republic|Autonomous Okrug|Community Development Council|Regional Corporation|Department|Municipality|Township|(?<!Free )State)$| \(.*\)$")]
    private static partial Regex Kind();

    /// <summary>A quarter of heaven says little on a world map.</summary>
    [GeneratedRegex("^((North|South|East|West|Centr|Cent|Upper|Lower|Middle|Capital)(ern|al|re|er)?[ -]?)+$")]
    private static partial Regex Nameless();
}
