using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tests.Country;

public sealed class ResourceCalculatorTests : GameTest
{
    private MapGameController _player;
    private readonly IResourceCalculator _calculator;

    public ResourceCalculatorTests()
    {
        _player = StartGame(Norway);
        _calculator = Get<IResourceCalculator>();
        foreach (var province in _player.provinces)
            province.InitProvinceBuildingSlots();
        Economy.Inflation.Value = 1;
    }

    private CountryEconomy Economy => _player.countryEconomy;

    [Fact]
    public void The_product_of_the_country_is_compared_with_that_of_the_month_before()
    {
        Assert.Equal(0, Economy.PlaneGdp.Value);
        BeginMonth();
        var before = Economy.Gdp.Value;
        foreach (var province in _player.provinces)
            province.Population.Value *= 2;
        // The figure itself follows at once.
        _calculator.RenewOutlook();
        BeginMonth();
        Assert.NotEqual(0, Economy.PlaneGdp.Value);
        Assert.Equal(Economy.Gdp.Value - before, Economy.PlaneGdp.Value);
    }

    [Theory]
    [InlineData(0, 10, 0)]
    [InlineData(100, 10, 0.0625f)]
    [InlineData(1_000, 18, 0.075f)]
    [InlineData(10_000, 28, 0.0875f)]
    [InlineData(100_000, 30, 0.1f)]
    public void More_people_develop_a_province_and_pay_more(float thousands, int development, float taxAtHalfDevelopment)
    {
        var province = _player.provinces[0];
        province.Population.Value = thousands;
        Assert.Equal(development, _calculator.GetProvincePopulationPDL(province));
        Assert.Equal(taxAtHalfDevelopment, _calculator.GetProvincePlaneTaxMoneyIncome(province, 20.9f, 0, 0, false), 5);
        Assert.Equal(taxAtHalfDevelopment * 4 * 1.5f * 0.5f * 0.8f, _calculator.GetProvincePlaneTaxMoneyIncome(province, 40, 0.5f, -0.5f, true), 5);
    }

    [Fact]
    public void Buildings_develop_at_once_but_earn_and_cost_when_they_stand()
    {
        var province = _player.provinces[0];
        var farm = Get<IBuildingsService>().GetBuildingConfig(BuildingType.Argo)!;
        var bunker = Get<IBuildingsService>().GetBuildingConfig(BuildingType.Bunker)!;
        province.provinceBuildingSlots[0].SetBuilding(farm, null);
        province.provinceBuildingSlots[1].SetBuilding(bunker, null);
        var (income, upkeep) = (farm.GetSum(ModificatorType.UpIncomeBuilding), bunker.GetSum(ModificatorType.DownIncomeBuilding));
        Assert.Equal(income * 2, _calculator.GetProvincePlaneBuildingIncome(province, 1, 0, false), 5);
        Assert.Equal(upkeep, _calculator.GetCountryBuildingSpend(_player), 5);
        Assert.Equal((int)farm.GetFirst(ModificatorType.UpProvinceDevelopment), _calculator.GetProvinceBuildingPDL(province));

        province.BuildBuilding(farm.upgrades[0], null, isUpgrade: true);
        Assert.Equal(0, _calculator.GetProvincePlaneBuildingIncome(province, 0, 0, false));
        Assert.Equal((int)farm.upgrades[0].GetFirst(ModificatorType.UpProvinceDevelopment), _calculator.GetProvinceBuildingPDL(province));
    }

    [Theory]
    [InlineData(4, 2, 0)]
    [InlineData(5, 1, 2)]
    [InlineData(14, 1, 1)]
    [InlineData(0, 3, 0)]
    public void A_national_building_serves_five_provinces(int provinces, int buildings, float bonus) =>
        Assert.Equal(bonus, _calculator.GetNationalBonus(provinces, buildings, 2, 5));

    [Theory]
    [InlineData(false, false, 0.2f, 1)]
    [InlineData(true, false, 0.2f, -1)]
    [InlineData(true, true, 0.2f, -2)]
    [InlineData(false, false, -1.2f, 1)]
    public void War_occupiers_and_bad_rule_cost_stability(bool isWar, bool isOccupied, float modificator, float change)
    {
        var province = _player.provinces[0];
        if (isOccupied)
            province.ProvinceOccupation.Occupated(1);
        _player.IsWar = isWar;
        Economy.stabilityGovModificator = modificator - Economy.stabilityGovTypeModificator;
        var court = Get<IBuildingsService>().GetBuildingConfig(BuildingType.Court)!;
        var bonus = _calculator.GetNationalBonus(
            _player.provinces.Count, Get<IBuildingsService>().GetCountryBuildingsInfo(Norway)[BuildingType.Court], court.GetFirst(ModificatorType.UpStability), 5);
        Assert.Equal((change + bonus) * (1 + modificator), _calculator.GetProvincePlaneStability(province, _player), 5);
    }

    [Fact]
    public void A_province_grows_with_its_stability_and_shrinks_at_war_by_a_limit()
    {
        var province = _player.provinces[0];
        (province.Population.Value, province.Stability.Value) = (1600, 50);
        Assert.Equal((1.5f, -1), (_calculator.GetProvincePlanePopulation(province, 0.5f, isWar: false), _calculator.GetProvincePlanePopulation(province, 0, isWar: true)));
        province.Population.Value = 249_000;
        province.Stability.Value = 100;
        Assert.Equal(-200, _calculator.GetProvincePlanePopulation(province, 0, isWar: true));
    }

    [Theory]
    [InlineData(100, 19, 1.99f)]
    [InlineData(100, 21, 2.01f)]
    [InlineData(50, 29, 1.99f)]
    [InlineData(50, 31, 2.01f)]
    public void Prices_rise_while_a_country_hoards(float stability, float monthsOfIncome, float inflation)
    {
        var hoarder = Get<ICountryAIService>().CountryAIList.MaxBy(country => country.provinces.Count)!;
        foreach (var province in hoarder.provinces)
            province.Stability.Value = stability - 1;
        hoarder.countryEconomy.stabilityGovModificator = -hoarder.countryEconomy.stabilityGovTypeModificator;
        hoarder.countryEconomy.Inflation.Value = 2;
        hoarder.countryEconomy.Money.Value = _calculator.GetCountryMonthIncome(hoarder) * monthsOfIncome;
        BeginMonth();
        Assert.Equal(inflation, hoarder.countryEconomy.Inflation.Value, 4);
    }

    [Fact]
    public void A_month_brings_what_was_planned()
    {
        var gold = Get<IGameData>().Gold;
        Economy.Money.Value = 100;
        Economy.DiplomaticInfluence.Value = 60;
        BeginMonth();
        Assert.Equal(100 + _calculator.playerMonthFinanceBalance, Economy.Money.Value, 3);
        Assert.Equal(_calculator.GetCountryIncomeBalance(_player), _calculator.playerMonthFinanceBalance, 1);
        Assert.Equal(59.5f, Economy.DiplomaticInfluence.Value);
        Assert.Equal(0.05f, Get<IGameData>().Gold - gold, 4);
        Assert.Equal(_calculator.GetCountryPopulation(Norway), Economy.Population.Value);
        Assert.Equal((ReligionType.Christianity, 100), (Economy.dominantReligion, Economy.dominantReligionPercentage));
    }

    [Fact]
    public void The_player_is_warned_of_each_fall_of_stability_once()
    {
        Assert.False(IsWarnedAt(50));
        Assert.True(IsWarnedAt(25));
        Assert.False(IsWarnedAt(25));
        Assert.True(IsWarnedAt(5));
        Assert.False(IsWarnedAt(5));
        Assert.False(IsWarnedAt(45));
        Assert.True(IsWarnedAt(25));

        // Loading the game is no further fall.
        _player = Load(_player, Save(_player));
        Assert.False(IsWarnedAt(25));
        Assert.True(IsWarnedAt(5));
    }

    [Theory]
    [InlineData(PeriodType.Period2025)]
    [InlineData(PeriodType.Period1990)]
    [InlineData(PeriodType.Period1960)]
    public void Great_powers_begin_with_the_product_that_the_data_gives_them(PeriodType period)
    {
        LeaveGame(_player);
        StartGame(Norway, period);
        foreach (var country in Get<ICountryAIService>().CountryAIList.OrderByDescending(country => country.countryConfig.GDP).Take(3))
            Assert.InRange(_calculator.GetCountryGDP(country) / 1e9f / country.countryConfig.GDP, 0.85f, 1.15f);
    }

    private bool IsWarnedAt(float stability)
    {
        foreach (var province in _player.provinces)
            province.Stability.Value = stability;
        MessageBox.Hide();
        BeginMonth();
        // An offer of the same month may be asked about first.
        PopUp<AskChoiceImagePopUp>().Hide();
        Run(0.05f);
        return MessageBox.IsActiveAndEnabled;
    }
}
