using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Military;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>How a country at war replaces what it loses: soldiers first, and as many as it can keep.</summary>
internal sealed class WarProduction(CountryAI country, GameWorld world)
{
    private const float UrgentNeedOfSoldiers = 0.55f;
    private const int MonthsBetweenFactories = 2;

    private int _lastProductionActionMonth = Months.Never;
    private int _lastReplacementIndustryBuildMonth = Months.Never;
    private int _lastEconomyIntentMonth = Months.Never;

    private int Month => country.CurrentMonthCounter;

    private bool HasAnyModel => country.army is { landArmyAvailableUnit.Count: > 0 } or { aviationAvailableUnit.Count: > 0 } or { fleetAvailableUnit.Count: > 0 };

    public bool TryWarProduction(WarRuntimeContext war, WarPosture posture)
    {
        var isFull = war.armyMaxCap > 0 && war.ourArmyUnits >= war.armyMaxCap;
        if (!isFull && country.diplomaticReletions.GetWarsCount() > 0 && ComputeLandBuildPressure01(war) >= UrgentNeedOfSoldiers)
            return TryBuildThisMonth(WarProductionIntent.BuildLand);
        if (war.mustRetakeIndustryProvince || !HasAnyModel)
            return false;
        var intent = AIWarTactics.EvaluateWarProductionDecision(country, war, posture);
        if (intent == WarProductionIntent.DoNothing)
            return false;
        if (!TryBuildThisMonth(intent) && !country.tutorialBehaviour && !country.diplomaticReletions.isSatelliteBehaviour)
            Build(AIWarTactics.ChooseBuildIntentV2(country, world, country.GetOrBuildContext()));
        return true;
    }

    /// <summary>A factory for the one that the enemy holds, if there is no other.</summary>
    /// <param name="lost">What the most important lost province made.</param>
    public bool TryBuildReplacementStrategicIndustry(BuildingType? lost)
    {
        if (lost is not (BuildingType.MilitaryFactory or BuildingType.Airport)
            || Month - _lastReplacementIndustryBuildMonth < MonthsBetweenFactories
            || country.HasOperationalProvinceForBuilding(lost.Value)
            || !country.TryBuildBuildingInRandomProvince(lost.Value))
            return false;
        _lastReplacementIndustryBuildMonth = Month;
        return true;
    }

    /// <summary>What a war leaves to the economy, once a month.</summary>
    public void DoEconomyIntent()
    {
        if (Month == _lastEconomyIntentMonth)
            return;
        _lastEconomyIntentMonth = Month;
        var context = AIEconomyContextBuilder.Build(country, country.GetOrBuildContext());
        var intent = AIEconomyPlanner.ChooseIntent(context, country, EconomyMode.War);

        // Nobody dismisses soldiers in a war, and factories are another matter.
        country.DoEconomyStep(intent is EconomyIntent.StabilizeBudget or EconomyIntent.SupportWarEconomy ? EconomyIntent.RaiseIncome : intent, context);
    }

    /// <summary>Once a month; what comes to nothing may be tried again.</summary>
    private bool TryBuildThisMonth(WarProductionIntent intent)
    {
        if (Month == _lastProductionActionMonth || !Build(intent))
            return false;
        _lastProductionActionMonth = Month;
        return true;
    }

    private bool Build(WarProductionIntent intent)
    {
        country.TryBuildFirstShipyard();
        switch (intent)
        {
            case WarProductionIntent.BuildReplacementMilitaryFactory:
                return country.TryBuildBuildingInRandomProvince(BuildingType.MilitaryFactory);
            case WarProductionIntent.BuildReplacementAirport:
                return country.TryBuildBuildingInRandomProvince(BuildingType.Airport);
            case WarProductionIntent.BuildReplacementShipyard:
                return country.TryBuildBuildingInRandomProvince(BuildingType.Shipyard);
            case WarProductionIntent.BuildBunker when country.IsNeedBuildBunker():
                return country.TryBuildBuildingInRandomProvince(BuildingType.Bunker);
            case WarProductionIntent.BuildAir when country.IsNeedBuildAviation():
                return Raise(country.army.aviationAvailableUnit, isInBulk: false);
            case WarProductionIntent.BuildNavy when country.IsNeedBuildShip():
                return Raise(country.army.fleetAvailableUnit, isInBulk: false);
            case WarProductionIntent.DoNothing:
                return false;
            default:
                return Raise(country.army.landArmyAvailableUnit, isInBulk: true);
        }
    }

    /// <summary>Raises units of one model; in bulk as many as the country can keep and pay for a year.</summary>
    /// <returns>Whether there is any model to choose.</returns>
    private bool Raise(IReadOnlyList<ArmyStaticData> pool, bool isInBulk)
    {
        if (pool.Count == 0)
            return false;
        var drawn = world.RandomActions.GetRandomAvailableUnit(pool);
        var model = pool.First(each => each.armyUnit == drawn);
        var units = country.army.GetAllArmyUnitsCount();

        // Beginners learn on an enemy who has a single unit, and that on land.
        var cap = !country.tutorialBehaviour ? country.GetOrBuildContext().armyMaxCap : isInBulk ? 1 : 0;
        var count = isInBulk ? Math.Min(CountAffordable(model), cap - units) : 1;
        if (units < cap && count > 0)
            country.CreateUnits(count, model);
        return true;
    }

    /// <summary>
    /// In a war between countries the income pays the soldiers that there are, as far as it goes. Against rebels alone nobody
    /// empties his treasury: it must last for those, too.
    /// </summary>
    private int CountAffordable(ArmyStaticData model)
    {
        var (money, cost) = (country.countryEconomy.Money.Value, country.GetCostOfYear(model));
        if (country.diplomaticReletions.GetWarsCount() == 0)
            return (int)(money / cost) - country.army.CountUnitsWithUnfinished(ArmyTypeId.Land);
        var deficit = MathF.Max(0, -country.GetOrBuildContext().balance);
        return (int)((money - 12 * deficit) / cost);
    }

    /// <summary>How badly the country needs soldiers rather than aircraft and ships.</summary>
    private float ComputeLandBuildPressure01(WarRuntimeContext war)
    {
        var army = country.army;
        var armies = army.LandArmy.Count + army.Airplanes.Count + army.Ships.Count;
        if (army.landArmyAvailableUnit.Count == 0)
            return 0;
        var share = armies == 0 ? 1 : army.LandArmy.Count / (float)armies;
        var wanted = 0.45f + 0.23f * Clamp01(0.45f * war.maxThreat01 + 0.55f * war.internalRisk01);
        var pressure = 0.25f * Clamp01((8 - army.LandArmy.Count) / 6f)
            + 0.5f * Clamp01((wanted - share) / wanted)
            + (war.armyCap < 1 ? 0 : 0.25f * Clamp01(1 - war.ourArmyUnits / (float)war.armyCap));
        return Clamp01(pressure * (war.stability01 < 0.35f ? 0.85f : 1));
    }
}
