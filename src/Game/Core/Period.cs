using Geography = Kestrava.Engine.Geography;

namespace Kestrava.Game.Core;

/// <summary>One of the times in which a game can start. What belongs to the map is read when it is first needed.</summary>
public sealed class Period(PeriodType periodType, int year, List<CountryConfig> allCountriesConfigs)
{
    public PeriodType periodType { get; } = periodType;

    /// <summary>The countries, each at the place of its index.</summary>
    public IReadOnlyList<CountryConfig> allCountriesConfigs { get; } = allCountriesConfigs;

    /// <summary>Countries that nobody plays: those without land, those too small, and the empty entry 0.</summary>
    public IReadOnlyList<int> minusCountriesList => World.NonPlayers;

    /// <summary>Owner, people, product and buildings of each province at the start.</summary>
    public IReadOnlyList<Geography.PeriodProvince> provincesAttributeDefault => World.Provinces;

    private Geography.Period World => Geography.Period.Shipped(year).GetAwaiter().GetResult();

    /// <summary>Begins to read the period in the background, so that nobody waits when it is chosen.</summary>
    public void Preload() => _ = Geography.Period.Shipped(year);
}
