using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Military;

namespace Kestrava.Game.Country;

/// <summary>A country of the running game, whoever leads it.</summary>
public interface ICountry
{
    int CountryIndex { get; }

    /// <summary>The player leads it; else the computer does.</summary>
    bool IsPlayer { get; }

    bool isRebel { get; }

    bool IsWar { get; set; }

    /// <summary>Months of the present war.</summary>
    int WarMonthCounter { get; }

    /// <summary>The country has been destroyed.</summary>
    bool isDie { get; }

    CountryConfig countryConfig { get; }

    CountryEconomy countryEconomy { get; }

    DiplomaticReletions diplomaticReletions { get; }

    Army army { get; }

    Government government { get; }

    TechTree techTree { get; }

    IReadOnlyList<Province> provinces { get; }

    /// <summary>The countries that border on it now.</summary>
    IReadOnlyList<int> Neighbours { get; }

    /// <summary>What its armies hold of others.</summary>
    OccupiedProvinces occupiedProvinces { get; }

    CountrySizeStatus countryStatus { get; set; }

    /// <summary>Its treasury is in debt, and has just changed.</summary>
    void Bankrupt();
}
