using Kestrava.Engine;
using Kestrava.Game.Country;
using static Kestrava.Game.Ai.WeightedChoice;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>What a country at peace puts its means into: what it needs most, as its government and leader see it.</summary>
public static partial class AIBrain
{
    private static readonly Strategy[] _peaceStrategies =
        [Strategy.DevelopEconomy, Strategy.PrepareToWar, Strategy.Diplomacy, Strategy.InvestInTechnologies];

    /// <summary>A strategy that was chosen twice in a row has to be much better than the others to be chosen again.</summary>
    public static Strategy ChooseStrategyV2(CountryAI country, GameWorld world)
    {
        var scores = ScoreStrategies(country, world);
        var best = GetBest(scores);
        var memory = country.Memory;
        if (memory.LastStrategy == _peaceStrategies[best] && memory.StrategyStreak >= 2)
        {
            var tired = scores.ToArray();
            tired[best] *= memory.StrategyStreak switch { 2 => 0.35f, 3 => 0.2f, _ => 0.1f };
            var next = GetBest(tired);
            best = next == best ? PickAnother(scores, best) : next;
        }
        var choice = _peaceStrategies[best];
        if (country.tutorialBehaviour && choice == Strategy.PrepareToWar)
            choice = Strategy.DevelopEconomy;
        memory.Add(choice);
        return choice;
    }

    private static float[] ScoreStrategies(CountryAI country, GameWorld world)
    {
        var context = country.GetOrBuildContext();
        var settings = world.AISettings.CurrentAISettings;
        var intelligence = Clamp01(settings.intelligence / 2);
        var noise = (0.25f - 0.23f * intelligence) * (1 + 1.5f * settings.chaos);
        float[] needs = [ScoreEconomyNeed(country, context), ScoreDefenseNeed(context), ScoreDiplomacyNeed(context), ScoreTechNeed(context)];
        float[] weights =
        [
            1 + 0.25f * Clamp01(1 - settings.worldAggression),
            WeighDefense(country, context, settings.worldAggression),
            WeighDiplomacy(country, context, settings.diplomacyFriendliness),
            1 + 0.35f * intelligence,
        ];
        return [.. needs.Zip(weights, (need, weight) => weight * Clamp01(need + Dice.Rules.Range(-noise, noise)))];
    }

    private static float ScoreEconomyNeed(CountryAI country, CountryDecisionContext context) =>
        Clamp01(0.5f * Clamp01(1 - context.budgetMonths / MathF.Max(1, country.countryEconomy.minimalMoneyInBudjetNeeded10monthIncome))
            + 0.35f * Clamp01((0.15f - GetBalanceRatio(context)) / 0.4f)
            + 0.15f * context.internalRisk01);

    private static float ScoreDefenseNeed(CountryDecisionContext context) =>
        Clamp01(0.7f * context.maxThreat01
            + 0.2f * Clamp01((140 - context.avgNeighborRel) / 50)
            + (context.hasAggressiveNeighbor ? 0.1f : 0)
            + (context.ourArmy < 1 ? 0.2f : 0));

    private static float ScoreDiplomacyNeed(CountryDecisionContext context) =>
        Clamp01(0.45f * Clamp01((160 - context.avgNeighborRel) / 60)
            + 0.2f * (1 - context.avgGovCompat01)
            + 0.15f * (1 - context.avgHistoryTrust01)
            + 0.2f * context.maxThreat01);

    private static float ScoreTechNeed(CountryDecisionContext context) =>
        Clamp01(0.3f * (1 - context.maxThreat01)
            + 0.55f * Clamp01(context.budgetMonths / 18)
            - 0.2f * Clamp01((0.05f - GetBalanceRatio(context)) * 4));

    private static float WeighDefense(CountryAI country, CountryDecisionContext context, float worldAggression)
    {
        var (profile, leader) = (country.government.govBehaviorProfile, country.government.leaderTraits);
        var aggression = 0.5f * worldAggression + 0.8f * leader.aggressiveness + 0.6f * profile.expansionBias;
        var daring = 0.2f * leader.pragmatism + 0.6f * profile.riskTolerance - 0.25f * leader.popularityFocus;
        return (1 - 0.5f * context.internalRisk01 * MathF.Max(0, profile.stabilityNeed))
            * (1 + 0.75f * context.maxThreat01)
            * (aggression < -1 ? 0.65f : 1 + 0.35f * MathF.Min(aggression, 1))
            * (daring < -1 ? 0.85f : 1 + 0.15f * MathF.Min(daring, 1));
    }

    private static float WeighDiplomacy(CountryAI country, CountryDecisionContext context, float friendliness)
    {
        var leader = country.government.leaderTraits;
        var courtesy = 0.35f * FromLeaning(leader.pragmatism) + 0.25f * FromLeaning(leader.popularityFocus) + 0.2f * FromLeaning(leader.honor)
            - 0.25f * FromLeaning(leader.aggressiveness) - 0.15f * FromLeaning(leader.paranoia);
        return (1 + 0.6f * friendliness + 0.5f * country.government.govBehaviorProfile.diplomacyBias)
            * (1 + 0.2f * MathF.Min(courtesy, 0.75f))
            * (0.92f + 0.16f * MathF.Min(1, 0.45f * context.avgGovCompat01 + 0.55f * context.avgHistoryTrust01));
    }

    private static float GetBalanceRatio(CountryDecisionContext context) => context.balance / MathF.Max(1, context.monthIncome);

    /// <summary>The first of equals.</summary>
    private static int GetBest(float[] scores) => Array.IndexOf(scores, scores.Max());

    private static int PickAnother(float[] scores, int avoided) =>
        PickWeighted([.. scores.Select((score, index) => (index, index == avoided ? 0 : MathF.Pow(MathF.Max(score, 0.0001f), 2)))]);
}
