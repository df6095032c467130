/*
 * Runs the whole way from raw regions to provinces: the constructor loads regions, people and
 * towns into districts, and Make joins small districts, cuts heavy ones and assembles the result.
 * An index means the same region in the districts, the borders and the census. Joining changes
 * districts and borders in place, so Make is meant to run once per instance.
 */
using Kestrava.MapBuilder.Sources;

namespace Kestrava.MapBuilder.Shapes;

/// <summary>From the regions of the layer to provinces of a size that is good to play.</summary>
public sealed class ProvinceMaker
{
    private readonly Places _places;
    private readonly District[] _districts;
    private readonly CommonBorders _borders;

    public ProvinceMaker(IReadOnlyList<Country> countries, IReadOnlyList<Town> towns, Places places)
    {
        _places = places;
        var regions = Borders.Prepare(Region.ReadAll());
        var lands = regions.Select(region => region.Land).ToArray();
        var census = new Census(countries, towns, lands, [.. regions.Select(region => Borders.Of(region).In2025)]);
        _districts = [.. regions.Select((region, i) => new District(region, census.People[i], census.Towns[i], places.IsFixed(region.Code)))];
        _borders = new CommonBorders(lands);
        Stages.Report($"{regions.Count} regions read");
    }

    public List<Province> Make()
    {
        // JoinFixedPlaces runs while this chain is being built, before any country is grouped, so
        // countries are divided with the fixed places already whole. ToList forces the division
        // now, since the piece counts are read right after.
        var districts = Enumerable.Range(0, _districts.Length)
            .Except(JoinFixedPlaces())
            .GroupBy(i => _districts[i].Owners.In2025)
            .SelectMany(country => DivideCountry([.. country]))
            .ToList();
        Stages.Report($"{districts.Count} districts left, to become {districts.Sum(district => district.Pieces)} provinces");

        var cutters = districts.Where(district => district.Pieces > 1).ToDictionary(district => district, district => new Cutter(district));
        // Uncut districts go in as well, so that the ends of a cut also become points on their
        // neighbours' borders.
        var faces = Noding.FindFaces([.. districts.Select(district => district.Land)], cutters.Values.SelectMany(cutter => cutter.Lines()));
        Stages.Report($"{faces.Count} faces found");
        return new Assembler(districts, cutters, faces).MakeProvinces();
    }

    /// <summary>A fixed place may be made of several regions. Returns the districts that others have taken in.</summary>
    private List<int> JoinFixedPlaces()
    {
        var gone = new List<int>();
        foreach (var codes in _places.Provinces.Select(place => place.Regions))
        {
            // The first code of a place decides which district survives. The others stay in the
            // array to keep the indexes valid, which is why the caller must leave them out.
            var members = codes.Select(code => Array.FindIndex(_districts, district => district.Regions[0].Code == code)).ToArray();
            foreach (var member in members[1..])
            {
                _districts[members[0]].TakeIn(_districts[member]);
                _borders.Join(member, members[0]);
                gone.Add(member);
            }
        }
        return gone;
    }

    /// <summary>Joins the small districts of a country and shares out the provinces it still lacks.</summary>
    private List<District> DivideCountry(List<int> country)
    {
        var people = country.Sum(i => _districts[i].People);
        var km2 = country.Sum(i => _districts[i].Km2);
        // Weights of a country add up to 1, half for people and half for land: 30% of the people
        // on 10% of the land gives 0.2. Merge sorts by them, so they must be set first.
        foreach (var i in country)
            _districts[i].Weight = _districts[i].People / people / 2 + _districts[i].Km2 / km2 / 2;

        // A count set in Places goes before the formula, which gives 10 for 8000 thousand people
        // on 81,000 km².
        var wanted = _places.CountProvinces(_districts[country[0]].Owners.In2025) ?? Merger.CountProvinces(people, km2);
        var merged = new Merger(_districts, _borders).Merge(country, wanted).Select(i => _districts[i]).ToList();
        Cutter.ShareOut(merged, wanted - merged.Count);
        return merged;
    }
}
