using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Country;

/// <summary>
/// What each country earns, spends and becomes in a month. On the first of each month it settles the last one: the
/// player's country first, then the others. What is asked in between only looks ahead. The modifiers that operations
/// take are shares: 0.1 stands for 10 % more.
/// </summary>
public interface IResourceCalculator : IPlayedService
{
    /// <summary>What the player's last month has left in money.</summary>
    float playerMonthFinanceBalance { get; }

    /// <summary>Binds the game that begins.</summary>
    void InitData(WorldMap map, ITimeService timeService, MapGameController playerCountry);

    /// <summary>Gives the provinces of a new game the people and ways that the map tells.</summary>
    void SetProvinceAttributeResDataToProvince();

    /// <summary>Fills the treasuries of a new game and settles a first month, also in a loaded one.</summary>
    void FirstCalculateResourcesWithDeley();

    /// <summary>
    /// Brings up to date what the player sees of his country, whatever has changed it: land, war, government, armies,
    /// buildings or anything else. It settles nothing.
    /// </summary>
    void RenewOutlook();

    /// <summary>Compares the product of the player's country with that of now, once the month ends: what has changed it was not his doing.</summary>
    void NoteGdp();

    /// <summary>Keeps a value with the country on the map, and so in saved games.</summary>
    void SetCountryAttributeData(int countryIndex, string attribute, string value);

    // Money a month

    float GetCountryMonthIncome(ICountry country);

    float GetCountryMonthTaxIncome(ICountry country);

    float GetCountryMonthBuildingIncome(ICountry country);

    float GetCountryMonthSpend(ICountry country);

    /// <summary>The upkeep of the armies.</summary>
    float GetCountryMaintanceSpend(ICountry country);

    float GetCountryBuildingSpend(ICountry country);

    /// <summary>The ministers' pay; the computer's work for nothing.</summary>
    float GetCountrySalarySpend(ICountry country, CurrencyType currencyType);

    /// <summary>The money that a minister of the player brings in a month, less his pay; nothing for one who does not touch the income.</summary>
    float? GetMonthGainOf(MapGameController player, PoliticPerson minister);

    /// <summary>Income less spending.</summary>
    float GetCountryIncomeBalance(ICountry country);

    /// <param name="countryAveragePDL">See <see cref="GetCountryAveragePDL"/>.</param>
    float GetProvincePlaneTaxMoneyIncome(Province province, float countryAveragePDL, float taxModificator, float korruptionModificator, bool isWar);

    float GetProvincePlaneBuildingIncome(Province province, float buildingIncomeModificator, float korruptionModificator, bool isWar);

    // The other resources a month

    float GetCountryPlaneStability(ICountry country);

    float GetCountryPlaneRecruits(ICountry country);

    float GetCountryPlanePower(ICountry country);

    float GetProvincePlanePopulation(Province province, float populationModificator, bool isWar);

    float GetProvincePlaneStability(Province province, ICountry country);

    /// <summary>What buildings bring that serve the whole country: one for each group of provinces gives the whole bonus.</summary>
    float GetNationalBonus(int provinces, int buildingCount, float unitBonus, int groupSize);

    /// <summary>What the country's buildings of the type bring it in this way.</summary>
    float GetNationalBonus(ICountry country, BuildingType type, ModificatorType modificator);

    /// <summary>How many provinces a country must have before buildings of the type serve it; 0 if nothing is missing.</summary>
    int GetProvincesWanted(ICountry country, BuildingType type);

    // The state of a country

    float GetCountryStability(int countryIndex);

    /// <summary>In thousands.</summary>
    float GetCountryPopulation(int countryIndex);

    /// <summary>A year's product in dollars, as peace and a plain government would bring it.</summary>
    float GetCountryGDP(ICountry country);

    /// <summary>The units that the country can keep.</summary>
    float GetMaxArmyUnitsCap(int countryIndex);

    /// <summary>The same in whole units: another one may be raised as long as there are fewer than the limit.</summary>
    int GetMostArmyUnits(int countryIndex) => (int)MathF.Ceiling(GetMaxArmyUnitsCap(countryIndex));

    // The development of provinces, "PDL"

    /// <summary>1 to 200.</summary>
    int GetCountryAveragePDL(int countryIndex);

    /// <summary>People and buildings together.</summary>
    int GetProvincePDL(Province province);

    /// <summary>What comes of the number of people alone: 10 to 30.</summary>
    int GetProvincePopulationPDL(Province province);

    int GetProvinceBuildingPDL(Province province);
}
