using Kestrava.Game.Menu;

namespace Kestrava.Game.Country;

/// <summary>The resources of one country.</summary>
public sealed partial class CountryEconomy
{
    public ResourceValue Inflation { get; } = new(0, "Inflation");

    // What the form of government and the ministers change, as shares
    public float populationGovTypeModificator;
    public float populationGovModificator;
    public float taxTechIncomePoints;
    public float taxIncomeGovTypeModificator;
    public float taxIncomeGovModificator;
    public float buildingIncomeGovTypeModificator;
    public float buildingIncomeGovModificator;
    public float korruptionIncomeGovTypeModificator;
    public float korruptionIncomeGovModificator;
    public float stabilityGovTypeModificator;
    public float stabilityGovModificator;
    public float buildingCostGovTypeModificator;
    public float buildingCostGovModificator;
    public float buildingCostTechModificator;
    public float counterintelligenceGovModificator;
    public float contrRevoltGovModificator;
    public float adminSpendingLowPoints;

    public void ChangeMoney(float count, bool addOrMinus)
    {
    }

    public void ChangeConstructionBuildTimeCoef(float count, bool addOrMinus)
    {
    }
}
