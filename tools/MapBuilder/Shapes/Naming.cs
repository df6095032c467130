using System.Text.RegularExpressions;
using Kestrava.MapBuilder.Sources;
using NetTopologySuite.Geometries;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>
/// Names for provinces, no two alike in one country: that of the region if it is whole, else that of the largest town.
/// Everybody looks for a capital by its own name.
/// </summary>
public sealed partial class Naming
{
    private readonly IReadOnlyList<Province> _provinces;
    private readonly IReadOnlyList<IReadOnlyList<Town>> _towns;
    private readonly Dictionary<string, string> _countries;
    private readonly HashSet<(string Country, string Name)> _taken = [];

    public Naming(IReadOnlyList<Province> provinces, IReadOnlyList<IReadOnlyList<Town>> towns, IReadOnlyList<Country> countries)
    {
        _provinces = provinces;
        _towns = towns;
        _countries = countries.ToDictionary(country => country.Code, country => country.Name);
    }

    /// <summary>The names in the order of the provinces.</summary>
    public string[] Choose(Places places)
    {
        var names = new string[_provinces.Count];
        for (var i = 0; i < names.Length; i++)
        {
            if (places.NameOf(i + 1, _provinces[i].Regions[0]) is { } known)
                names[i] = Take(i, [known]);
        }
        foreach (var country in Enumerable.Range(0, names.Length).GroupBy(i => _provinces[i].Owners.In2025))
        {
            // A province named like its country would be taken for it, unless it is all there is.
            if (country.Count() == 1)
                names[country.Single()] = _countries[country.Key];
            _taken.Add((country.Key, _countries[country.Key]));
        }
        // The best known places choose first.
        var order = Enumerable.Range(0, names.Length)
            .Where(i => names[i] is null)
            .OrderByDescending(i => _towns[i].Any(town => town.IsCapital))
            .ThenByDescending(i => _towns[i].Sum(town => town.People));
        foreach (var i in order)
            names[i] = Improve(_provinces[i].Owners.In2025, Take(i, Candidates(i)));
        return names;
    }

    private static string Improve(string country, string name) =>
        FamiliarNames.Find(country, EnglishNames.Find(country, RemoteNames.Find(country, name)));

    private string Take(int province, IEnumerable<string> candidates) =>
        candidates.First(name => _taken.Add((_provinces[province].Owners.In2025, name)));

    private IEnumerable<string> Candidates(int index)
    {
        var province = _provinces[index];
        var region = Short(province.RegionName);
        var hasName = !Nameless().IsMatch(region);
        if (province.IsWhole && hasName && !_towns[index].Any(town => town.IsCapital))
            yield return region;
        foreach (var town in TownsByFame(index).Take(4))
        {
            var isNamesake = town.IsCapital && town.Name == _countries[province.Owners.In2025];
            yield return isNamesake ? $"{town.Name} City" : Short(town.Name);
        }

        // Hardly anybody lives here: it is called after its side of the region.
        var side = $"{Side(province)} {(hasName ? region : _countries[province.Owners.In2025])}";
        yield return side;
        for (var number = 2; ; number++)
            yield return $"{side} {number}";
    }

    /// <summary>The capital comes first. Towns just across a border, which is not that exact, do not count.</summary>
    private IEnumerable<Town> TownsByFame(int province)
    {
        var country = _towns[province].GroupBy(town => town.Country).MaxBy(towns => towns.Count())?.Key;
        return _towns[province].Where(town => town.Country == country).OrderByDescending(town => town.IsCapital).ThenByDescending(town => town.Fame);
    }

    /// <summary>On which side of its region a province lies.</summary>
    private string Side(Province province)
    {
        var region = new Envelope();
        foreach (var piece in _provinces.Where(other => other.Regions[0] == province.Regions[0]))
            region.ExpandToInclude(piece.Land.EnvelopeInternal);
        var x = (province.Land.Centroid.X - region.Centre.X) / region.Width;
        var y = (province.Land.Centroid.Y - region.Centre.Y) / region.Height;
        return Math.Abs(x) > Math.Abs(y) ? x > 0 ? "East" : "West" : y > 0 ? "North" : "South";
    }

    /// <summary>Leaves out what kind of region it is.</summary>
    private static string Short(string region) => Kind().Replace(region, "");

    [GeneratedRegex(@"^(Autonomous Republic of|Republic of|Emirate of|Community of|State of|Free Hanseatic|Autonomous Region of|Region of) | (Economic Prefecture|Prefecture|Province|Voivodeship|District|Krai|Oblast|Region|Governorate|Canton|Zone|Parish|County|Republic|Autonomous Okrug|Community Development Council|Regional Corporation|Department|Municipality|Township|(?<!Free )State)$| \(.*\)$|^.* / |-(shi)?$")]
    private static partial Regex Kind();

    /// <summary>A quarter of heaven says little on a world map.</summary>
    [GeneratedRegex("^((North|South|East|West|Centr|Cent|Upper|Lower|Middle|Capital)(ern|al|re|er)?[ -]?)+$")]
    private static partial Regex Nameless();
}
