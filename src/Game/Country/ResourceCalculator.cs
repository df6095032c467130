using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Country;

public sealed partial class ResourceCalculator(
    IGameData gameData,
    ICountryAIService countryAIService) : IResourceCalculator
{
    private WorldMap? _map;
    private ITimeService? _timeService;
    private MapGameController? _player;

    public float playerMonthFinanceBalance { get; private set; }

    public void InitData(WorldMap map, ITimeService timeService, MapGameController playerCountry)
    {
        Clear();
        _map = map;
        _timeService = timeService;
        _player = playerCountry;
        timeService.NewMonthEvent.Add(MonthUpdatePlayerResource);
    }

    public void Clear()
    {
        _timeService?.NewMonthEvent.Remove(MonthUpdatePlayerResource);
        _timeService = null;
        _player = null;
        _map = null;
    }

    public void SetProvinceAttributeResDataToProvince()
    {
    }

    public void FirstCalculateResourcesWithDeley()
    {
        _player!.countryEconomy.SetStartMoney();
        foreach (var country in countryAIService.CountryAIList)
            country.countryEconomy.SetStartMoney();
        MonthUpdatePlayerResource();
    }

    public void SetCountryAttributeData(int countryIndex, string attribute, string value)
    {
        if (_map?.GetCountry(countryIndex) is { } country)
            country.Attributes[attribute] = value;
    }

    public float GetCountryMonthIncome(ICountry country) => GetCountryMonthTaxIncome(country) + GetCountryMonthBuildingIncome(country);

    public float GetCountryMonthTaxIncome(ICountry country) => 0;

    public float GetCountryMonthBuildingIncome(ICountry country) => 0;

    public float GetCountryMonthSpend(ICountry country) =>
        GetCountryMaintanceSpend(country) + GetCountrySalarySpend(country, CurrencyType.Money) + GetCountryBuildingSpend(country);

    public float GetCountryMaintanceSpend(ICountry country) => 0;

    public float GetCountryBuildingSpend(ICountry country) => 0;

    public float GetCountrySalarySpend(ICountry country, CurrencyType currencyType) =>
        country is MapGameController ? country.government.GetAllSalarySpend(currencyType) : 0;

    public float GetCountryIncomeBalance(ICountry country) => GetCountryMonthIncome(country) - GetCountryMonthSpend(country);

    public float GetProvincePlaneTaxMoneyIncome(Province province, float countryAveragePDL, float taxModificator, float korruptionModificator, bool isWar) => 0;

    public float GetProvincePlaneBuildingIncome(Province province, float buildingIncomeModificator, float korruptionModificator, bool isWar) => 0;

    public float GetCountryPlaneStability(ICountry country) => 0;

    public float GetCountryPlaneRecruits(ICountry country) => 0;

    public float GetCountryPlanePower(ICountry country) => 3;

    public float GetProvincePlanePopulation(Province province, bool isWar) => 0;

    public float GetProvincePlaneStability(Province province, bool isWar, float stabilityModificator, float nationalBuildingBonus) =>
        (1 + stabilityModificator) * ((isWar ? -1 : 1) + nationalBuildingBonus);

    public float GetNationalBonus(int provinces, int buildingCount, float unitBonus, int groupSize)
    {
        var groups = groupSize == 0 ? 0 : Math.Max(provinces, 0) / groupSize;
        return groups == 0 ? 0 : (float)buildingCount / groups * unitBonus;
    }

    public float GetCountryStability(int countryIndex) => 1;

    public float GetCountryPopulation(int countryIndex) => countryAIService.GetCountry(countryIndex)?.countryEconomy.Population.Value ?? 0;

    public float GetCountryGDP(ICountry country) => 0;

    public float GetMaxArmyUnitsCap(int countryIndex) =>
        MathF.Max(GetCountryPopulation(countryIndex) / 1000 * (countryAIService.GetCountry(countryIndex)?.army.armyLimitKumulativeModificator ?? 0), 1);

    public int GetCountryAveragePDL(int countryIndex) => 1;

    public int GetProvincePDL(Province province, bool isDefaultBuildingData) =>
        GetProvincePopulationPDL(province) + GetProvinceBuildingPDL(province, isDefaultBuildingData);

    public int GetProvincePopulationPDL(Province province) => 10;

    public int GetProvinceBuildingPDL(Province province, bool isDefaultBuildingData) => 0;

    private void MonthUpdatePlayerResource()
    {
        Settle(_player!);
        foreach (var country in countryAIService.CountryAIList)
        {
            if (!country.isRebel)
                Settle(country);
        }
    }

    private void Settle(ICountry country)
    {
        var economy = country.countryEconomy;
        economy.PlanePower.Value = GetCountryPlanePower(country);
        economy.ChangePower(economy.PlanePower.Value, true);
        economy.PlaneMoneyIncome.Value = GetCountryIncomeBalance(country);
        economy.ChangeMoney(economy.PlaneMoneyIncome.Value, true);
        if (country == _player)
            playerMonthFinanceBalance = economy.PlaneMoneyIncome.Value;
    }
}
