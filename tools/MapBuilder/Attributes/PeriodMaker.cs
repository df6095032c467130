using Kestrava.Engine.Geography;
using Kestrava.MapBuilder.Shapes;
using Kestrava.MapBuilder.Sources;

namespace Kestrava.MapBuilder.Attributes;

/// <summary>Fills in who holds each province in a period, and what there is in it.</summary>
public sealed class PeriodMaker(IReadOnlyList<Province> provinces, IReadOnlyList<Country> countries)
{
    /// <summary>A country with less land can hardly be hit on the map.</summary>
    private const double SmallestKm2 = 100;

    private readonly Dictionary<string, Country> _countries = countries.Where(country => country.Code.Length > 0).ToDictionary(country => country.Code);
    private readonly double[] _km2 = [.. provinces.Select(province => Plane.AreaKm2(province.Land))];

    public Period Make(int year, Census census)
    {
        var present = Figures.Present(provinces, _countries, census);
        var figures = year == 2025 ? present : present.Earlier(provinces, year, _countries);
        return new Period
        {
            NonPlayers = FindNonPlayers(year),
            Provinces =
            [
                new PeriodProvince { Owner = 0, Population = 0, GDP = 0, Motherland = 0 },
                .. provinces.Select((province, i) => new PeriodProvince
                {
                    Owner = _countries[province.Owners.In(year)].Index,
                    Population = Round(figures.People[i]),
                    GDP = Round(figures.Product[i]),
                    Motherland = _countries[Motherland(province, year)].Index,
                }),
            ],
        };
    }

    /// <summary>Four digits are as much as the sources bear.</summary>
    private static float Round(double value) =>
        value <= 0 ? 0 : (float)Math.Round(value, Math.Clamp(3 - (int)Math.Floor(Math.Log10(value)), 0, 6));

    /// <summary>
    /// The parts of a union count as its own land. What a state held overseas belongs by birth to the country that
    /// has it today, if there was one then.
    /// </summary>
    private string Motherland(Province province, int year)
    {
        var owner = province.Owners.In(year);
        return Borders.IsOverseas(province.Owners, year) && HasLand(province.Owners.In2025, year) ? province.Owners.In2025 : owner;
    }

    private bool HasLand(string country, int year) => provinces.Any(province => province.Owners.In(year) == country);

    private int[] FindNonPlayers(int year) =>
    [
        .. countries
            .Where(country => Enumerable.Range(0, provinces.Count).Where(i => provinces[i].Owners.In(year) == country.Code).Sum(i => _km2[i]) < SmallestKm2)
            .Select(country => country.Index),
    ];
}
