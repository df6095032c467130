/*
 * Draws the form of government that follows a fallen one. PickNextGovernmentType condenses state,
 * context, leader and government into a Mood, GetWeights turns that into weights for the
 * successors of the current form, and one of them is picked at random. Nothing here changes the
 * state; the caller has to act on the result.
 */
using Kestrava.Game.Core;
using static Kestrava.Game.Core.GovernmentType;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Country;

/// <summary>What follows when a form of government falls.</summary>
public static class RegimeTransitionRules
{
    public static GovernmentType PickNextGovernmentType(
        GovernmentType current,
        PoliticalSystemState state,
        in PoliticalMonthlyContext context,
        LeaderBehaviorProfileType leader,
        GovernmentBehaviorProfile government)
    {
        // Add throws on a key it already holds, so a row of GetWeights may name each successor
        // only once.
        var weights = new OrderedDictionary<GovernmentType, int>();
        foreach (var (next, weight) in GetWeights(current, Mood.Of(state, context, leader, government)))
        {
            // Weights are rounded to whole numbers and those that come to 0 are left out. Each row
            // entry has a constant of at least 2, so with moods from 0 to 1 none is dropped.
            if (MathF.Round(weight) >= 1)
                weights.Add(next, (int)MathF.Round(weight));
        }
        // A form without a row has no successors and stays as it is, so callers must be ready to
        // get the current form back.
        return weights.Count > 0 ? WeightedRandomUtil.PickWeighted(weights) : current;
    }

    private static (GovernmentType Next, float Weight)[] GetWeights(GovernmentType current, in Mood mood)
    {
        // Taken apart by position: the order must match the parameters of Mood. All are floats, so
        // a swap would compile and quietly distort the weights.
        var (instability, militarism, grievance, reform, risk, opposition) = mood;
        // The constant keeps a successor possible in calm times, the factors let the mood favour
        // it. A Republic with instability 0.5 and militarism 0.4 weighs Dictatorship at 17.5 + 10
        // + 7.2 = 34.7, rounded to 35, and Fascism at 9 + 5 + 10 = 24.
        return current switch
        {
            Republic =>
            [
                (Dictatorship, 35 * instability + 10 + 18 * militarism),
                (Fascism, 18 * instability + 5 + 25 * militarism),
                (Kommunism, 28 * grievance + 5),
                (Anarchy, 30 * risk + 3),
            ],
            ConstitutionalMonarchy =>
            [
                (Republic, 30 * reform + 12),
                (AbsoluteMonarchy, 24 * instability + 6),
                (Dictatorship, 20 * instability + 5 + 10 * militarism),
                (Anarchy, 24 * risk + 2),
            ],
            AbsoluteMonarchy =>
            [
                (ConstitutionalMonarchy, 24 * reform + 10),
                (Republic, 18 * reform + 8 + 18 * opposition),
                (Dictatorship, 25 * instability + 6),
                (Anarchy, 28 * risk + 4),
            ],
            Kommunism =>
            [
                (Republic, 25 * reform + 12),
                (Dictatorship, 18 * instability + 7 + 10 * militarism),
                (Anarchy, 24 * risk + 4),
            ],
            Theocracy =>
            [
                (Republic, 20 * reform + 10),
                (Dictatorship, 20 * instability + 8),
                (AbsoluteMonarchy, 15 * instability + 7),
                (Anarchy, 22 * risk + 4),
            ],
            Dictatorship =>
            [
                (Republic, 22 * reform + 10 + 14 * opposition),
                (Fascism, 24 * militarism + 5),
                (Kommunism, 18 * grievance + 5),
                (Theocracy, 12 * instability + 4),
                (Anarchy, 26 * risk + 4),
            ],
            Fascism =>
            [
                (Dictatorship, 20 * instability + 10),
                (Republic, 20 * reform + 8),
                (Anarchy, 24 * risk + 4),
            ],
            Anarchy =>
            [
                (Republic, 18 * reform + 16),
                (Dictatorship, 30 * instability + 12),
                (Kommunism, 16 * grievance + 7),
            ],
            _ => [],
        };
    }

    /// <summary>What drives a country from one form of government to another, each from 0 to 1.</summary>
    private readonly record struct Mood(
        float Instability, float Militarism, float Grievance, float Reform, float Risk, float Opposition)
    {
        /// <summary>
        /// The factors of each blend add up to 1, so shares going in give a share coming out:
        /// stability 0.4, internal risk 0.5 and threat 0.2 make an instability of 0.24 + 0.175 +
        /// 0.05 = 0.465. Risk and Opposition are passed on unclamped and must already lie between 0
        /// and 1. None of the context fields that may be negative for unknown is read here.
        /// </summary>
        public static Mood Of(
            PoliticalSystemState state,
            in PoliticalMonthlyContext context,
            LeaderBehaviorProfileType leader,
            GovernmentBehaviorProfile government) => new(
            Instability: Clamp01(0.4f * (1 - context.stability01) + 0.35f * context.internalRisk01 + 0.25f * context.externalThreat01),
            Militarism: Clamp01(
                0.2f * context.externalThreat01 + 0.45f * FromLeaning(leader.aggressiveness) + 0.35f * FromLeaning(government.expansionBias)),
            Grievance: Clamp01(0.45f * context.economyStress01 + 0.25f * state.oppositionPower01 + 0.3f * (1 - state.legitimacy01)),
            Reform: Clamp01(0.3f * (1 - context.economyStress01) + 0.25f * (1 - context.internalRisk01)
                + 0.25f * state.publicSupport01 + 0.2f * state.eliteLoyalty01),
            Risk: context.internalRisk01,
            Opposition: state.oppositionPower01);
    }
}
