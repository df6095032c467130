using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;

namespace Kestrava.Game.Ai;

/// <summary>A country at peace: once a month at most it takes one larger step, as its strategy asks.</summary>
public sealed class CountryBeheviourPeace : ICountryBehaviour
{
    private const int Never = -999;

    private CountryAI _country = null!;
    private GameWorld _world = null!;
    private int _lastActionMonth = Never;

    public void Enter(CountryAI country, GameWorld world)
    {
        _country = country;
        _world = world;
    }

    public void Exit()
    {
    }

    public void Update()
    {
        if (!ShouldDoMajorActionThisMonth())
            return;
        _country.CheckTimeToChangeStrategy();
        switch (_country.CurrentStrategy)
        {
            case Strategy.DevelopEconomy:
                DoEconomyIntent();
                break;
            case Strategy.InvestInTechnologies:
                DoTechTreeAction();
                break;
        }
    }

    /// <summary>A month passes without a step now and then, more often in a chaotic world of dull countries.</summary>
    private bool ShouldDoMajorActionThisMonth()
    {
        var month = _world.Time.GetMonthCountFromStartGame();
        if (month <= _lastActionMonth)
            return false;
        var settings = _world.AISettings.CurrentAISettings;
        var chance = (1 - 0.35f * Math.Clamp(settings.chaos, 0, 1)) * (0.55f + 0.4f * Math.Clamp(settings.intelligence / 2, 0, 1));
        if (!Dice.Rules.Chance(chance))
            return false;
        _lastActionMonth = month;
        return true;
    }

    private void DoEconomyIntent()
    {
        var context = AIEconomyContextBuilder.Build(_country, _country.GetOrBuildContext());
        switch (AIEconomyPlanner.ChooseIntent(context, _country, EconomyMode.Peace))
        {
            case EconomyIntent.StabilizeBudget:
                StabilizeBudget(context);
                break;
            case EconomyIntent.RaiseIncome:
                _country.TryBuildEconomicBuilding();
                break;
            case EconomyIntent.RisePower:
                _country.TryBuildBuildingInRandomProvince(BuildingType.Cityhall);
                break;
            case EconomyIntent.RiseRecruit:
                _country.TryBuildBuildingInRandomProvince(BuildingType.RecruitCenter);
                break;
            case EconomyIntent.IncreaseStability:
                _country.TryBuildBuildingInRandomProvince(BuildingType.Court);
                break;
            case EconomyIntent.BuildInfrastructure:
                // Once there are roads everywhere, the money must not pile up.
                if (_country.HasPlaceFor(BuildingType.Road))
                    _country.TryBuildBuildingInRandomProvince(BuildingType.Road);
                else
                    _country.TryBuildEconomicBuilding();
                break;
            case EconomyIntent.SupportWarEconomy:
                BuildWarIndustry(context);
                break;
        }
    }

    /// <summary>Soldiers go first, then what earns no money.</summary>
    private void StabilizeBudget(EconomyDecisionContext context)
    {
        if (context is { balance: > 0, budgetMonths: >= 6 })
            _country.TryBuildEconomicBuilding();
        else if (_country.army.GetAllArmyUnitsCount() > 0)
            _country.army.DemobilizeCount(1);
        else
            _country.DestroyBuilding();
    }

    private void BuildWarIndustry(EconomyDecisionContext context)
    {
        if (context.milFactoriesDeficit > 0)
            _country.TryBuildBuildingInRandomProvince(BuildingType.MilitaryFactory);
        else if (context.airportsDeficit > 0)
            _country.TryBuildBuildingInRandomProvince(BuildingType.Airport);
        else if (context.shipyardsDeficit > 0 && context.canBuildShipyard)
            _country.TryBuildBuildingInRandomProvince(BuildingType.Shipyard);
    }

    private void DoTechTreeAction()
    {
        var type = AITechPlanner.ChooseTechTypeV2(_country, _world.AISettings.CurrentAISettings, _country.GetOrBuildContext());
        if (type != TechType.None)
            _country.techTree.CountryAIStartResearchTech(type);
    }
}
