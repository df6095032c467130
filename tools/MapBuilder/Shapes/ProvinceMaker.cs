using Kestrava.MapBuilder.Sources;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>From the regions of the layer to provinces of a size that is good to play.</summary>
public static class ProvinceMaker
{
    public static List<Province> Make(IReadOnlyList<Country> countries, IReadOnlyList<Town> towns, Places places)
    {
        var regions = Borders.Prepare(Region.ReadAll());
        var lands = regions.Select(region => region.Land).ToArray();
        var census = new Census(countries, towns, lands, [.. regions.Select(region => Borders.Of(region).In2025)]);
        var districts = regions
            .Select((region, i) => new District(region, census.People[i], census.Towns[i].Exists(town => town.IsCapital), places.IsFixed(region.Code)))
            .ToArray();
        var borders = new CommonBorders(lands);
        JoinFixedPlaces(districts, borders, places);
        Stages.Report($"{regions.Count} regions read");

        var left = new List<District>();
        var townsOf = new Dictionary<District, List<Town>>();
        foreach (var country in Enumerable.Range(0, districts.Length).Where(i => districts[i].Regions.Count > 0).GroupBy(i => districts[i].Owners.In2025))
            left.AddRange(DivideCountry([.. country]));
        Stages.Report($"{left.Count} districts left, to become {left.Sum(district => district.Pieces)} provinces");

        var cutters = left.Where(district => district.Pieces > 1).ToDictionary(district => district, district => new Cutter(district, townsOf[district]));
        var faces = Noding.FindFaces([.. left.Select(district => district.Land)], cutters.Values.SelectMany(cutter => cutter.Lines()));
        Stages.Report($"{faces.Count} faces found");
        return new Assembler(left, cutters, faces).MakeProvinces();

        IEnumerable<District> DivideCountry(List<int> country)
        {
            var people = country.Sum(i => districts[i].People);
            var km2 = country.Sum(i => districts[i].Km2);
            foreach (var i in country)
                districts[i].Weight = districts[i].People / people / 2 + districts[i].Km2 / km2 / 2;

            var wanted = places.CountProvinces(districts[country[0]].Owners.In2025) ?? Merger.CountProvinces(people, km2);
            var merged = new Merger(districts, borders).Merge(country, wanted).Select(i => districts[i]).ToList();
            foreach (var district in merged)
                townsOf[district] = [.. district.Regions.SelectMany(region => census.Towns[regions.IndexOf(region)])];
            Cutter.ShareOut(merged, wanted - merged.Count, district => townsOf[district].Count);
            return merged;
        }
    }

    /// <summary>A fixed place may be made of several regions.</summary>
    private static void JoinFixedPlaces(District[] districts, CommonBorders borders, Places places)
    {
        foreach (var group in places.Provinces.Select(place => place.Regions).Where(codes => codes.Length > 1))
        {
            var members = group.Select(code => Array.FindIndex(districts, district => district.Regions.Exists(region => region.Code == code))).ToArray();
            foreach (var member in members[1..])
            {
                districts[members[0]].TakeIn(districts[member]);
                districts[member].Regions.Clear();
                borders.Join(member, members[0]);
            }
        }
    }
}
