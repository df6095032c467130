using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>Finds out what a computer country's economy needs most.</summary>
public static class AIEconomyPlanner
{
    /// <summary>Below this nothing is worth the effort.</summary>
    private const float LeastWorth = 0.01f;

    public static EconomyIntent ChooseIntent(EconomyDecisionContext context, CountryAI country, EconomyMode mode)
    {
        if (country.isDie || country.tutorialBehaviour || country.diplomaticReletions.isSatelliteBehaviour)
            return EconomyIntent.DoNothing;
        if (context.budgetCritical)
            return EconomyIntent.StabilizeBudget;
        if (context.internalRisk01 >= 0.75f)
            return EconomyIntent.IncreaseStability;
        var isWar = mode == EconomyMode.War || context.isWar;
        if (!context.hasMinimalWarIndustry && (isWar || context.budgetMonths >= 6 && context.balance >= -0.5f))
            return EconomyIntent.SupportWarEconomy;
        return FindBest(context, isWar);
    }

    /// <summary>On equal scores the earlier intent wins.</summary>
    private static EconomyIntent FindBest(EconomyDecisionContext context, bool isWar)
    {
        var weak = context.econWeak01;
        var strong = 1 - weak;
        var wealth = Clamp01(context.money / 50);
        var power = 0.35f * strong + 0.2f * Clamp01((context.balance + 10) / 25);
        ReadOnlySpan<(EconomyIntent Intent, float Score)> scores =
        [
            (EconomyIntent.StabilizeBudget, 0.65f * weak + 0.55f * Clamp01((10 - context.balance) / 40)),
            (EconomyIntent.RaiseIncome, 0.55f * weak + 0.2f * strong + 0.25f * Clamp01((context.balance + 5) / 25)),
            (EconomyIntent.IncreaseStability, 0.45f * context.internalRisk01 + 0.65f * (1 - context.stability01)),
            (EconomyIntent.BuildInfrastructure, Clamp01(0.6f * strong + 0.2f * wealth) * (isWar ? 0.55f : 1)),
            (EconomyIntent.RisePower, power),
            (EconomyIntent.RiseRecruit, power),
            (EconomyIntent.SupportWarEconomy, isWar ? 0.35f * strong + 0.25f * wealth : 0),
        ];
        var best = (Intent: EconomyIntent.DoNothing, Score: 0f);
        foreach (var candidate in scores)
        {
            if (Clamp01(candidate.Score) > best.Score)
                best = candidate with { Score = Clamp01(candidate.Score) };
        }
        return best.Score < LeastWorth ? EconomyIntent.DoNothing : best.Intent;
    }
}
