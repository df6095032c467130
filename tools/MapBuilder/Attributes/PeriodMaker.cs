/*
 * Builds the starting state of the world for one year: owners, people, product, buildings and
 * countries too small to play. The constructor works out the census and the figures of the present
 * once; each call of Make starts from them, derives earlier figures if needed, chooses buildings
 * country by country and then puts the provinces together. Sites, figures and buildings are
 * matched by position in the list of sites, so that order must stay the same throughout.
 */
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.MapBuilder.Sources;
using Period = Kestrava.Engine.Geography.Period;

namespace Kestrava.MapBuilder.Attributes;

/// <summary>Fills in what there is in each province on the first day of a period.</summary>
public sealed class PeriodMaker
{
    /// <summary>A country with less land can hardly be hit on the map.</summary>
    private const double SmallestKm2 = 100;

    private readonly IReadOnlyList<Site> _sites;
    private readonly IReadOnlyList<Country> _countries;
    private readonly Dictionary<string, Country> _byCode;
    private readonly Places _places;
    private readonly Economy _economy;
    private readonly Relief _relief;
    private readonly Census _census;
    private readonly Figures _present;

    public PeriodMaker(IReadOnlyList<Site> sites, IReadOnlyList<Country> countries, IReadOnlyList<Town> towns, Places places, Economy economy, Relief relief)
    {
        _sites = sites;
        _countries = countries;
        // Codes must be unique here, and each owner of a site must be among them, or the lookups
        // below throw.
        _byCode = countries.ToDictionary(country => country.Code);
        _places = places;
        _economy = economy;
        _relief = relief;
        _census = new Census(countries, towns, [.. sites.Select(site => site.Land)], [.. sites.Select(site => site.Owners.In2025)]);
        // Comes last because it needs both the countries by code and the census.
        _present = Figures.Present(sites, _byCode, _census);
    }

    public Period Make(int year)
    {
        // Each earlier year is derived straight from the present, so years can be made in any
        // order.
        var figures = year == 2025 ? _present : _present.Earlier(_sites, year, _byCode);
        var buildings = ChooseBuildings(year, figures);
        // A landless province takes place 0, so the site at position i becomes province i + 1.
        return new Period
        {
            NonPlayers = FindNonPlayers(year),
            Provinces =
            [
                new PeriodProvince { Owner = 0, Population = 0, GDP = 0, Motherland = 0 },
                .. _sites.Select((site, i) => MakeProvince(site, year, figures.People[i], figures.Product[i], buildings[i])),
            ],
        };
    }

    private PeriodProvince MakeProvince(Site site, int year, double people, double product, IReadOnlyDictionary<BuildingType, int> buildings)
    {
        var owner = _byCode[site.Owners.In(year)];
        var province = new PeriodProvince
        {
            Name = FormerNames.Find(site.Owners.In2025, site.Name, year),
            Owner = owner.Index,
            Population = Round(people),
            GDP = Round(product),
            Motherland = _byCode[Motherland(site.Owners, year)].Index,
            Buildings = [.. buildings.Select(building => new StartBuilding(building.Key.ToString(), building.Value))],
        };
        // Terrain, religion and culture are filled in for 2025 only; other years leave them unset.
        return year != 2025 ? province : province with
        {
            Terrain = Terrains.Of(site, people, _relief.Of(site)).ToString(),
            Religion = Peoples.ReligionOf(site, owner).ToString(),
            Culture = Peoples.CultureOf(site, owner).ToString(),
        };
    }

    /// <summary>Four digits are as much as the sources bear.</summary>
    private static float Round(double value) =>
        value <= 0 ? 0 : (float)Math.Round(value, Math.Clamp(3 - (int)Math.Floor(Math.Log10(value)), 0, 6));

    /// <summary>
    /// The parts of a union count as its own land. What a state held overseas belongs by birth to the country that
    /// has it today, if there was one then.
    /// </summary>
    private string Motherland(Owners owners, int year) =>
        Borders.IsOverseas(owners, year) && _sites.Any(site => site.Owners.In(year) == owners.In2025) ? owners.In2025 : owners.In(year);

    /// <summary>
    /// A country without any land in that year sums to 0 and is therefore listed too.
    /// </summary>
    private int[] FindNonPlayers(int year) =>
    [
        .. _countries
            .Where(country => _sites.Where(site => site.Owners.In(year) == country.Code).Sum(site => site.Km2) < SmallestKm2)
            .Select(country => country.Index),
    ];

    /// <summary>
    /// Grouping by the owner of that year puts each site in exactly one group, so each place in the
    /// result gets filled.
    /// </summary>
    private Dictionary<BuildingType, int>[] ChooseBuildings(int year, Figures figures)
    {
        var chosen = new Dictionary<BuildingType, int>[_sites.Count];
        var builder = new StartBuildings(_economy, year);
        foreach (var country in Enumerable.Range(0, _sites.Count).GroupBy(i => _sites[i].Owners.In(year)))
        {
            var provinces = country.ToList();
            // True ranks above false, so a province with the capital beats a more populous one.
            // People decide only between several such provinces or when there is none.
            var capital = provinces.MaxBy(i => (IsCapitalOf(country.Key, i), figures.People[i]));
            var plan = builder.Choose(
                country.Key,
                [.. provinces.Select(i => (_sites[i], figures.People[i]))],
                provinces.IndexOf(capital),
                _byCode[country.Key].Figures[year].Product);
            // The plan counts within the country, the result over all sites: if a country has
            // sites 4 and 9, plan[1] belongs to chosen[9]. Provinces that start empty have still
            // taken part in the plan.
            for (var i = 0; i < provinces.Count; i++)
                chosen[provinces[i]] = _places.StartsEmpty(_sites[provinces[i]].Index) ? [] : plan[i];
        }
        return chosen;
    }

    /// <summary>A union has the capitals of all its parts; its own is where its main country has it.</summary>
    private bool IsCapitalOf(string country, int site) =>
        _census.Towns[site].Exists(town => town.IsCapital) && _sites[site].Owners.In2025 == Borders.HeirOf(country);
}
