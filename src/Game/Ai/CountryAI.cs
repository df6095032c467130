using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Country.Politics;
using Kestrava.Game.Country.Research;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Ai;

/// <summary>A country, or a rebel movement, that the computer leads.</summary>
public sealed partial class CountryAI : ICountry
{
    public int CountryIndex { get; private set; }

    public bool isRebel { get; private set; }

    public bool IsWar { get; set; }

    public bool isDie { get; private set; }

    public CountryConfig countryConfig { get; private set; } = new();

    public CountryEconomy countryEconomy { get; private set; } = new();

    public DiplomaticReletions diplomaticReletions { get; private set; } = new();

    public Army army { get; private set; } = new();

    public Government government { get; private set; } = new();

    public TechTree techTree { get; private set; } = new();

    public IReadOnlyList<Province> provinces => WorldMap.Current?.GetCountry(CountryIndex)?.provinces ?? [];
}
