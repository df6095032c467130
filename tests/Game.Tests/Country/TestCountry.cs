using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Country.Politics;
using Kestrava.Game.Country.Research;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tests.Country;

/// <summary>A country that nobody leads and that has no land.</summary>
internal sealed class TestCountry(CountryConfig config) : ICountry
{
    public int CountryIndex => countryConfig.CountryIndex;

    public bool isRebel => countryConfig.isRebel;

    public bool IsWar { get; set; }

    public bool isDie => false;

    public CountryConfig countryConfig { get; } = config;

    public CountryEconomy countryEconomy { get; } = new();

    public DiplomaticReletions diplomaticReletions { get; } = new();

    public Army army { get; } = new();

    public Government government { get; } = new();

    public TechTree techTree { get; } = new();

    public IReadOnlyList<Province> provinces => [];

    public CountrySizeStatus countryStatus { get; set; }
}
