namespace Kestrava.Game.Country;

/// <summary>
/// The way into a saved game and back. What the last month has changed and what the government adds are worked out anew.
/// </summary>
public sealed partial class CountryEconomy
{
    public CountryEconomyData ToSaveData() => new()
    {
        stability = Stability.Value,
        money = Money.Value,
        population = Population.Value,
        gdp = Gdp.Value,
        recruits = Recruit.Value,
        power = Power.Value,
        prestige = DiplomaticInfluence.Value,
        inflation = Inflation.Value,
        taxTechIncomePoints = taxTechIncomePoints,
        adminSpendingLowTechPoints = adminSpendingLowPoints,
        constructionBuildTimeTechCoef = ConstructionBuildTimeCoef.Value,
        buildingCostTechModificator = buildingCostTechModificator,
    };

    /// <summary>Call it after <see cref="InitEconomy"/>.</summary>
    public void LoadFromSaveData(CountryEconomyData data)
    {
        Stability.Value = data.stability;
        Money.Value = data.money;
        Population.Value = data.population;
        Gdp.Value = data.gdp;
        Recruit.Value = data.recruits;
        Power.Value = data.power;
        DiplomaticInfluence.Value = data.prestige;
        Inflation.Value = data.inflation;
        taxTechIncomePoints = data.taxTechIncomePoints;
        adminSpendingLowPoints = data.adminSpendingLowTechPoints;
        ConstructionBuildTimeCoef.Value = data.constructionBuildTimeTechCoef;
        buildingCostTechModificator = data.buildingCostTechModificator;
    }
}
