using Kestrava.Game.Core;

namespace Kestrava.Game.Ai;

/// <summary>The steps that make up the country's economic policy.</summary>
public sealed partial class CountryAI
{
    public void DoEconomyStep(EconomyIntent intent, EconomyDecisionContext context)
    {
        switch (intent)
        {
            case EconomyIntent.StabilizeBudget:
                StabilizeBudget(context);
                break;
            case EconomyIntent.RaiseIncome:
                TryBuildEconomicBuilding();
                break;
            case EconomyIntent.RisePower:
                TryBuildBuildingInRandomProvince(BuildingType.Cityhall);
                break;
            case EconomyIntent.RiseRecruit:
                TryBuildBuildingInRandomProvince(BuildingType.RecruitCenter);
                break;
            case EconomyIntent.IncreaseStability:
                TryBuildBuildingInRandomProvince(BuildingType.Court);
                break;
            case EconomyIntent.BuildInfrastructure:
                // Once there are roads everywhere, the money must not pile up.
                if (HasPlaceFor(BuildingType.Road))
                    TryBuildBuildingInRandomProvince(BuildingType.Road);
                else
                    TryBuildEconomicBuilding();
                break;
            case EconomyIntent.SupportWarEconomy:
                BuildMissingIndustry(context.milFactoriesDeficit, context.airportsDeficit, context.canBuildShipyard ? context.shipyardsDeficit : 0);
                break;
        }
    }

    /// <summary>Soldiers go first, then what earns no money.</summary>
    private void StabilizeBudget(EconomyDecisionContext context)
    {
        if (context is { balance: > 0, budgetMonths: >= 6 })
            TryBuildEconomicBuilding();
        else if (army.GetAllArmyUnitsCount() > 0)
            army.DemobilizeCount(1);
        else
            DestroyBuilding();
    }

    /// <summary>Puts up what is missing for the forces, factories first. False if nothing is missing.</summary>
    internal bool BuildMissingIndustry(int factories, int airports, int shipyards)
    {
        BuildingType? missing = factories > 0 ? BuildingType.MilitaryFactory
            : airports > 0 ? BuildingType.Airport
            : shipyards > 0 ? BuildingType.Shipyard
            : null;
        if (missing is { } type)
            TryBuildBuildingInRandomProvince(type);
        return missing is not null;
    }
}
