/*
 * Takes a snapshot of the world's figures at the moment the report is constructed. The constructor
 * gathers the countries that still hold land and reduces most figures to a Spread, a rounded sum
 * and median, while others are plain counts. GetLeaders has to be called at the start of the span
 * and its result handed in at the end, because changes of government show only by comparison.
 */
using System.Globalization;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;

namespace Kestrava.Trials;

/// <summary>How the world stands on a day: sums over all countries, and what the country in the middle has.</summary>
public sealed record YearReport
{
    public YearReport(MapGameController player, Dictionary<int, string?> leadersBefore, WarYear wars)
    {
        // Countries without land are dropped before anything is summed, so they do not pull the
        // medians down. The player's country is included as long as it has a province.
        var countries = GetCountries(player).Where(country => country.provinces.Count > 0).ToList();
        var services = AllServices.Container;
        var calculator = services.Get<IResourceCalculator>();
        var time = player.Services.Time;

        Date = $"{time.Year}-{time.Month:00}-{time.Day:00}";
        Countries = countries.Count;
        Provinces = countries.Sum(country => country.provinces.Count);
        Money = new Spread(countries, country => country.countryEconomy.Money.Value);
        Product = new Spread(countries, country => calculator.GetCountryGDP(country) / 1e9f);
        // The game's figure is in thousands: 45,000 becomes 45 million.
        Population = new Spread(countries, country => country.countryEconomy.Population.Value / 1000);
        Stability = new Spread(countries, country => country.countryEconomy.Stability.Value);
        Buildings = new Spread(countries, country => country.provinces.Sum(CountBuildings));
        Technologies = new Spread(countries, country => country.techTree.researchedTechsId.Count);
        // A country missing from the earlier list counts as changed if it has a leader now; one
        // that has since left the list is not counted. Countries without land are compared as
        // well.
        ChangesOfGovernment = GetLeaders(player).Count(leader => leadersBefore.GetValueOrDefault(leader.Key) != leader.Value);
        Units = countries.Sum(country => country.army.GetAllArmyUnitsCount());
        // A province with no occupation record counts as held, just like one whose record says it
        // is not occupied.
        Own = player.provinces.Count(province => province.ProvinceOccupation is not { isOccupied: true });
        Satellites = countries.Count(country => country.diplomaticReletions.isSatelliteBehaviour);
        Wars = wars;
    }

    public string Date { get; }

    public int Countries { get; }

    public int Provinces { get; }

    public Spread Money { get; }

    /// <summary>In billions a year.</summary>
    public Spread Product { get; }

    /// <summary>In millions.</summary>
    public Spread Population { get; }

    public Spread Stability { get; }

    public Spread Buildings { get; }

    public Spread Technologies { get; }

    /// <summary>The countries that another leads than at the last report.</summary>
    public int ChangesOfGovernment { get; }

    public int Units { get; }

    public int Satellites { get; }

    /// <summary>What the player's country, which is left to itself, still holds of its provinces.</summary>
    public int Own { get; }

    public WarYear Wars { get; }

    /// <summary>
    /// Keyed by country index, which must be unique, or building the dictionary throws. A country
    /// without a minister at its head is kept with null.
    /// </summary>
    internal static Dictionary<int, string?> GetLeaders(MapGameController player) =>
        GetCountries(player).ToDictionary(country => country.CountryIndex, country => country.government.headOfState.minister?.id);

    private static IEnumerable<ICountry> GetCountries(MapGameController player) =>
        player.map.Game!.Countries.CountryAIList.Where(country => !country.isRebel).Prepend<ICountry>(player);

    private static int CountBuildings(Province province) =>
        province.provinceBuildingSlots.Count(slot => slot.BuildingSlotState == BuildingSlotState.Builded);
}

/// <summary>A value of all countries, rounded to what the eye can compare.</summary>
public readonly record struct Spread
{
    public Spread(List<ICountry> countries, Func<ICountry, float> get)
    {
        // Sorted in ascending order, which the median below depends on.
        var values = countries.Select(get).Order().ToList();
        // Added up as doubles, so that many floats of different size do not lose digits on the
        // way.
        Sum = Round(values.Sum(value => (double)value));
        // For an even number of values this is the upper of the two in the middle: of 1, 2, 3 and
        // 4 it takes index 2, which is 3. With no countries it is 0.
        Median = values.Count > 0 ? Round(values[values.Count / 2]) : 0;
    }

    public double Sum { get; }

    public double Median { get; }

    /// <summary>
    /// Keeps four significant digits by way of text: 123456 is written as 1.235E+05 and read back
    /// as 123500. Both directions use the invariant culture, so the decimal sign is the same on any
    /// system.
    /// </summary>
    private static double Round(double value) => double.Parse(value.ToString("G4", CultureInfo.InvariantCulture), CultureInfo.InvariantCulture);
}
