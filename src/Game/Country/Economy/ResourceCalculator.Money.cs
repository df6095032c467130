using Kestrava.Game.Core;
using Kestrava.Game.Map;
using static Kestrava.Game.Core.ModificatorType;

namespace Kestrava.Game.Country;

/// <summary>Money, gold and what prices become of them.</summary>
public sealed partial class ResourceCalculator
{
    private const float InflationStep = 0.01f;

    /// <summary>Who hoards more months of income than this drives prices up.</summary>
    private const float MonthsWithoutInflation = 20;

    private const float MonthGoldIncome = 0.05f;

    /// <summary>The divisor that turns the income of a period into dollars.</summary>
    private static readonly Dictionary<PeriodType, float> _periodGDPScale = new()
    {
        [PeriodType.Period2025] = 1,
        [PeriodType.Period1990] = 3.2f,
        [PeriodType.Period1960] = 18,
    };

    public float playerMonthFinanceBalance { get; private set; }

    public float GetCountryMonthIncome(ICountry country) => GetCountryMonthTaxIncome(country) + GetCountryMonthBuildingIncome(country);

    public float GetCountryMonthTaxIncome(ICountry country)
    {
        var economy = country.countryEconomy;
        return GetTaxIncome(country, economy.taxIncomeKumulativeModificator, economy.korruptionIncomeKumulativeModificator, country.IsWar);
    }

    public float GetCountryMonthBuildingIncome(ICountry country)
    {
        var economy = country.countryEconomy;
        return GetBuildingIncome(country, economy.buildingIncomeKumulativeModificator, economy.korruptionIncomeKumulativeModificator, country.IsWar);
    }

    public float GetCountryMonthSpend(ICountry country) =>
        GetCountryMaintanceSpend(country) + GetCountrySalarySpend(country, CurrencyType.Money) + GetCountryBuildingSpend(country);

    public float GetCountryMaintanceSpend(ICountry country) => country.army.GetAllArmyMaintanceSpend();

    public float GetCountrySalarySpend(ICountry country, CurrencyType currencyType) =>
        country.IsPlayer ? country.government.GetAllSalarySpend(currencyType) : 0;

    public float? GetMonthGainOf(MapGameController player, PoliticPerson minister)
    {
        var sums = new ModificatorSums(minister.modificatorElements);
        var (tax, buildings, order) = (sums.Balance(UpTaxIncome, DownTaxIncome), sums.Balance(UpIncomeBuilding, DownIncomeBuilding), sums.Balance(DownKorruption, UpKorruption));
        if (tax == 0 && buildings == 0 && order == 0)
            return null;
        // One in office has his part in today's income.
        var side = player.government.IsPersonHired(minister.id) ? -1 : 1;
        var economy = player.countryEconomy;
        var korruption = economy.korruptionIncomeKumulativeModificator + side * order;
        var other = GetTaxIncome(player, economy.taxIncomeKumulativeModificator + side * tax, korruption, player.IsWar)
            + GetBuildingIncome(player, economy.buildingIncomeKumulativeModificator + side * buildings, korruption, player.IsWar);
        return side * (other - GetCountryMonthIncome(player)) - (minister.currenceMaintancePerMonth == CurrencyType.Money ? minister.maintancePerMonth : 0);
    }

    public float GetCountryBuildingSpend(ICountry country)
    {
        var spend = 0f;
        foreach (var province in country.provinces)
            spend += province.Buildings.Upkeep;
        return spend;
    }

    public float GetCountryIncomeBalance(ICountry country) => GetBalance(country, GetCountryMonthIncome(country));

    public float GetCountryGDP(ICountry country)
    {
        var year = 12 * (GetTaxIncome(country, 0, 0, isWar: false) + GetBuildingIncome(country, 0, 0, isWar: false));
        return year * year * 10_000_000 / _periodGDPScale[gameData.selectedPeriodType];
    }

    private void SettleMoney(ICountry country)
    {
        var economy = country.countryEconomy;
        var income = GetCountryMonthIncome(country);
        var isInflationRise = GetIsCountryMonthInflationRise(economy, income);
        var balance = GetBalance(country, income);
        // A debt opens a box that offers money by today's prices.
        economy.ChangeInflation(InflationStep, isInflationRise);
        economy.ChangeMoney(balance, true);
        economy.PlaneMoneyIncome.Value = balance;
    }

    private float GetBalance(ICountry country, float monthIncome)
    {
        var balance = monthIncome - GetCountryMonthSpend(country);
        country.countryEconomy.minimalMoneyInBudjetNeeded10monthIncome = monthIncome * 10;
        if (country == _player)
        {
            playerMonthFinanceBalance = balance;
            Renew(country.countryEconomy.PlaneMoneyIncome, balance);
        }
        return balance;
    }

    /// <summary>The less stable the country, the longer it may save before prices rise.</summary>
    private static bool GetIsCountryMonthInflationRise(CountryEconomy economy, float monthIncome)
    {
        var discontent = MathF.Max(100 - economy.Stability.Value, 0) / 100;
        return monthIncome > 0 && economy.Money.Value > MonthsWithoutInflation * monthIncome * (1 + discontent);
    }

    private float GetGoldBalance(MapGameController player) =>
        MonthGoldIncome + player.government.GetGovermentGoldIncome() - GetCountrySalarySpend(player, CurrencyType.Gold);

    private void SettleGold(MapGameController player)
    {
        var balance = GetGoldBalance(player);
        player.countryEconomy.PlaneGoldIncome.Value = balance;
        if (balance != 0)
            gameData.ChangeGold(balance, true);
    }

    private float GetTaxIncome(ICountry country, float taxModificator, float korruptionModificator, bool isWar)
    {
        var averagePDL = GetCountryAveragePDL(country.CountryIndex);
        var income = 0f;
        foreach (var province in country.provinces)
            income += GetProvincePlaneTaxMoneyIncome(province, averagePDL, taxModificator, korruptionModificator, isWar);
        return income;
    }

    private float GetBuildingIncome(ICountry country, float buildingIncomeModificator, float korruptionModificator, bool isWar)
    {
        var income = 0f;
        foreach (var province in country.provinces)
            income += GetProvincePlaneBuildingIncome(province, buildingIncomeModificator, korruptionModificator, isWar);
        return income;
    }
}
