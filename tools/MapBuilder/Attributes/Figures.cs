using Kestrava.MapBuilder.Sources;

namespace Kestrava.MapBuilder.Attributes;

/// <summary>People (in thousands) and product (in thousand million) of each province in one period.</summary>
public sealed class Figures
{
    /// <summary>Large towns produce more a head than small ones.</summary>
    private const double TownBonus = 1.12;

    private Figures(double[] people, double[] product)
    {
        People = people;
        Product = product;
    }

    public double[] People { get; }

    public double[] Product { get; }

    /// <summary>The present, by the towns of each province.</summary>
    public static Figures Present(IReadOnlyList<Site> sites, IReadOnlyDictionary<string, Country> countries, Census census) => new(
        census.People,
        ShareOut(sites, 2025, countries, country => country.Product, i => WeighTowns(census, i)));

    /// <summary>
    /// An earlier period: the people of each country then live where they live today, and differences between rich
    /// and poor provinces are half as large.
    /// </summary>
    public Figures Earlier(IReadOnlyList<Site> sites, int year, IReadOnlyDictionary<string, Country> countries) => new(
        ShareOut(sites, year, countries, country => country.People, i => People[i]),
        ShareOut(sites, year, countries, country => country.Product, i => Math.Sqrt(People[i] * Product[i])));

    private static double WeighTowns(Census census, int province) =>
        census.Towns[province].Count == 0 ? census.People[province] : census.Towns[province].Sum(town => Math.Pow(town.People / 1000, TownBonus));

    private static double[] ShareOut(
        IReadOnlyList<Site> sites,
        int year,
        IReadOnlyDictionary<string, Country> countries,
        Func<(double People, double Product), double> total,
        Func<int, double> weigh)
    {
        var shares = new double[sites.Count];
        foreach (var country in Enumerable.Range(0, sites.Count).GroupBy(i => sites[i].Owners.In(year)))
        {
            var sum = country.Sum(weigh);
            foreach (var i in country)
                shares[i] = total(countries[country.Key].Figures[year]) * weigh(i) / sum;
        }
        return shares;
    }
}
