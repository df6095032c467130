using Kestrava.MapBuilder.Shapes;
using NetTopologySuite.Geometries;

namespace Kestrava.MapBuilder.Sources;

/// <summary>
/// Spreads the people of each country over its areas by their towns. Scaling the towns to the country's total would
/// put 60 million people into Delhi; what the list of towns lacks lives mostly in the country, so small towns get
/// almost as much of it as large ones.
/// </summary>
public sealed class Census
{
    /// <summary>Some places on the coast lie just off it: about 30 km at most.</summary>
    private const double OffCoast = 0.0015;

    private const double SmallestTown = 500;

    /// <summary>The share of a country's people who live far from any town, evenly over the land.</summary>
    private const double LonelyShare = 0.02;

    /// <param name="countries">All countries with their number of people.</param>
    /// <param name="towns">The list of towns.</param>
    /// <param name="areas">Regions or provinces.</param>
    /// <param name="owners">The code of the country that holds each area today.</param>
    public Census(IReadOnlyList<Country> countries, IReadOnlyList<Town> towns, IReadOnlyList<Geometry> areas, IReadOnlyList<string> owners)
    {
        People = new double[areas.Count];
        Towns = [.. areas.Select(_ => new List<Town>())];
        var finder = new AreaFinder(areas);
        foreach (var town in towns)
        {
            var area = finder.Near(town.Place, OffCoast);
            if (area >= 0)
                Towns[area].Add(town);
        }
        var totals = countries.Where(country => country.Code.Length > 0).ToDictionary(country => country.Code, country => country.Figures[2025].People);
        foreach (var country in Enumerable.Range(0, areas.Count).GroupBy(area => owners[area]))
            Spread([.. country], totals[country.Key], areas);
    }

    /// <summary>Inhabitants of each area in thousands.</summary>
    public double[] People { get; }

    /// <summary>The towns of each area, with their true number of people, the largest first.</summary>
    public List<Town>[] Towns { get; }

    private void Spread(int[] country, double total, IReadOnlyList<Geometry> areas)
    {
        var listed = country.SelectMany(area => Towns[area]).Sum(Listed);
        var missing = Math.Max(0, total * 1000 - listed);
        var scale = Math.Min(1, total * 1000 / listed);
        var shares = country.SelectMany(area => Towns[area]).Sum(Share);
        var km2 = country.Sum(area => Plane.AreaKm2(areas[area]));
        // Territories overseas have capitals too, but their state has one.
        var capital = country.SelectMany(area => Towns[area]).Where(town => town.IsCapital).MaxBy(town => town.People);
        foreach (var area in country)
        {
            Towns[area] = [.. Towns[area]
                .Select(town => town with { People = Listed(town) * scale + missing * Share(town) / shares, IsCapital = town == capital })
                .OrderByDescending(town => town.People)];
            var lonely = listed > 0 ? LonelyShare : 1;
            People[area] = (1 - lonely) * Towns[area].Sum(town => town.People) / 1000 + lonely * total * Plane.AreaKm2(areas[area]) / km2;
        }
    }

    private static double Listed(Town town) => Math.Max(town.People, SmallestTown);

    private static double Share(Town town) => Math.Pow(Listed(town), 0.2);
}
