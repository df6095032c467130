using Kestrava.Game.Core;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>Decides what a country that arms does next.</summary>
internal static class AIWarPlanner
{
    private const float LeastScore = 0.01f;

    /// <summary>What a country did last it goes on doing, unless something else is clearly better.</summary>
    private const float KeepBonus = 0.15f;
    private const float ClearlyBetter = 0.12f;
    private const float BetterForUnits = 0.05f;

    /// <param name="target">Whom the country would attack, if anybody.</param>
    public static AIWarIntent ChooseWarIntent(CountryAI country, AISettingsData settings, CountryDecisionContext context, WarTarget? target)
    {
        if (country.isDie || country.tutorialBehaviour || country.diplomaticReletions.isSatelliteBehaviour)
            return AIWarIntent.DoNothing;
        var industry = GetIndustryHalfReady01(country, context);
        var canBuild = HasFactoryForSomething(country, context);
        var arm = canBuild && industry >= 0.5f ? AIWarIntent.BuildUnits : AIWarIntent.BuildMilitaryIndustry;

        if (country.IsRebelInCountry || country.isRebelOccupatedProvince)
            return context.ourArmy == 0 ? arm : AIWarIntent.HandleRebels;
        if (context.ourArmy == 0)
            return context.budgetMonths < 6 || context.balance < -2 ? AIWarIntent.SeekPeace : arm;

        var hasRoom = context.armyCap < 1 || context.ourArmy < context.armyCap;
        var scores = Score(country, settings, context, target, industry);
        if (!hasRoom)
            scores[AIWarIntent.BuildUnits] = 0;
        return PickBestWithInertia(country.Memory, scores, context.month, canBuild && hasRoom);
    }

    // In the order in which equals win
    private static OrderedDictionary<AIWarIntent, float> Score(
        CountryAI country, AISettingsData settings, CountryDecisionContext context, WarTarget? target, float industry)
    {
        var profile = country.government.govBehaviorProfile;
        var (risk, threat) = (context.internalRisk01, context.maxThreat01);
        var weak = context.weakness01;
        var aggression = AIBrain.GetWarlikeness01(country, settings);
        var opportunity = EstimateWarOpportunity01(target);

        var seekPeace = Clamp01(0.45f * risk + 0.55f * weak + 0.15f * (1 - aggression)) * (weak < 0.75f && threat > 0.75f ? 0.55f : 1);
        var seekAllies = (1 - 0.4f * risk) * Clamp01(0.45f * threat + 0.25f * (1 - aggression) + 0.3f * FromLeaning(profile.diplomacyBias));
        var defend = (1 - 0.25f * risk) * Clamp01(0.6f * threat + 0.35f * weak + 0.2f * (1 - aggression));
        var build = (1 - 0.35f * risk) * Clamp01(0.2f * aggression + 0.25f * threat + 0.55f * (1 - weak));
        if (industry < 0.5f)
        {
            defend = Clamp01(defend + 0.25f * (1 - industry));
            build *= 1 - 0.15f * (1 - industry);
        }
        var attack = (0.75f + 0.25f * (1 - risk)) * (1 - weak) * Clamp01(0.4f * aggression + 0.45f * threat + 0.55f * opportunity);
        attack = Clamp01(attack + (opportunity > 0.55f ? 0.2f : 0))
            * (0.85f + 0.15f * FromLeaning(profile.riskTolerance))
            * (0.85f + 0.25f * Clamp01(settings.intelligence / 2))
            * (0.85f + 0.35f * Clamp01(settings.chaos))
            * (threat < 0.25f ? 0.25f + 0.75f * aggression : 1);
        return new()
        {
            [AIWarIntent.SeekPeace] = seekPeace,
            [AIWarIntent.SeekAllies] = seekAllies,
            [AIWarIntent.Defend] = defend,
            [AIWarIntent.BuildUnits] = build,
            [AIWarIntent.AttackFront] = attack,
        };
    }

    private static AIWarIntent PickBestWithInertia(DecisionMemory memory, OrderedDictionary<AIWarIntent, float> scores, int month, bool canBuildUnits)
    {
        var (pick, score) = scores.MaxBy(pair => pair.Value);
        if (score < LeastScore)
            return AIWarIntent.DoNothing;
        if (memory.LastWarIntent == AIWarIntent.BuildUnits && !canBuildUnits)
            (memory.LastWarIntent, memory.LastWarIntentMonth) = (AIWarIntent.DoNothing, month);
        if (pick == AIWarIntent.BuildUnits && !canBuildUnits)
            (pick, score) = (AIWarIntent.Defend, MathF.Max(scores[AIWarIntent.Defend], scores[AIWarIntent.SeekAllies]));

        if (memory.LastWarIntentMonth != month && scores.TryGetValue(memory.LastWarIntent, out var last))
        {
            var needed = last + KeepBonus + (pick == AIWarIntent.BuildUnits ? BetterForUnits : ClearlyBetter);
            if (score < needed)
                pick = memory.LastWarIntent;
        }
        (memory.LastWarIntent, memory.LastWarIntentMonth) = (pick, month);
        return pick;
    }

    private static float EstimateWarOpportunity01(WarTarget? target) => target is not { } view ? 0 : Clamp01(
        Clamp01(view.protectorPenalty * (0.35f * view.casus01 + 0.35f * view.gain01 + 0.4f * view.success01) + 0.08f * view.targetBusyAtWar01)
        + 0.06f * Clamp01((1 - view.memoryBias01) / 2));

    private static bool HasFactoryForSomething(CountryAI country, CountryDecisionContext context) =>
        (country.army.landArmyAvailableUnit.Count > 0 && context.milFactoriesCount > 0)
        || (country.army.aviationAvailableUnit.Count > 0 && context.airportsCount > 0)
        || (country.army.fleetAvailableUnit.Count > 0 && context.hasShipyard);

    /// <summary>How far the country has the factories that it needs; half of them are enough to begin.</summary>
    private static float GetIndustryHalfReady01(CountryAI country, CountryDecisionContext context)
    {
        List<float> branches = [];
        if (country.army.landArmyAvailableUnit.Count > 0)
            branches.Add(HalfReady01(context.milFactoriesCount, context.milFactoriesNeed));
        if (country.army.aviationAvailableUnit.Count > 0)
            branches.Add(HalfReady01(context.airportsCount, context.airportsNeed));
        if (country.army.fleetAvailableUnit.Count > 0)
            branches.Add(HalfReady01(context.shipyardsCount, context.shipyardsNeed));
        return branches.DefaultIfEmpty(1).Average();
    }

    private static float HalfReady01(int have, int need) => need < 1 ? 1 : Clamp01(have / MathF.Max(0.5f * need, 1));
}
