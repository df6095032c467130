using Kestrava.Game.Map;

namespace Kestrava.Game.Country;

/// <summary>The resources of a country as saves hold them.</summary>
public sealed class CountryEconomyData
{
    public float stability;
    public float money;
    public float population;
    public float gdp;
    public float recruits;
    public float power;
    public float prestige;
    public float inflation;
    public float taxTechIncomePoints;
    public float adminSpendingLowTechPoints;
    public float constructionBuildTimeTechCoef;
    public float constructionPriceTechCoef;
    public float buildingCostTechModificator;
    public List<ProvinceEconomyData> provincesData = [];
}
