namespace Kestrava.Game.Country;

/// <summary>
/// What government and research change, as shares: 0.1 stands for 10 % more. The government always writes all of its own
/// anew, research adds to its own.
/// </summary>
public sealed partial class CountryEconomy
{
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

    public float populationKumulativeModificator => populationGovTypeModificator + populationGovModificator;

    public float taxIncomeKumulativeModificator => taxIncomeGovTypeModificator + taxIncomeGovModificator + taxTechIncomePoints;

    public float buildingIncomeKumulativeModificator => buildingIncomeGovTypeModificator + buildingIncomeGovModificator;

    /// <summary>On all income: above 0 for a clean state, below 0 for a corrupt one.</summary>
    public float korruptionIncomeKumulativeModificator => korruptionIncomeGovTypeModificator + korruptionIncomeGovModificator;

    public float stabilityKumulativeModificator => stabilityGovTypeModificator + stabilityGovModificator;

    public float buildingCostKumulativeModificator =>
        buildingCostGovTypeModificator + buildingCostGovModificator + buildingCostTechModificator;
}
