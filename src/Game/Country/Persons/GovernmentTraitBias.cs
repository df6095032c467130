/*
 * Shifts the weights by which leader traits are drawn, according to the form of government.
 * ApplyBias looks up the changes and applies them one by one to the caller's own dictionary, so it
 * should run once for each fresh set of weights.
 */
using Kestrava.Game.Core;
using static Kestrava.Game.Core.LeaderTraitType;

namespace Kestrava.Game.Country;

/// <summary>Which people a form of government brings to the top.</summary>
public static class GovernmentTraitBias
{
    public static void ApplyBias(OrderedDictionary<LeaderTraitType, int> weights, GovernmentType governmentType)
    {
        foreach (var (trait, change) in GetChanges(governmentType))
            WeightedRandomUtil.Change(weights, trait, change);
    }

    /// <summary>
    /// Positive numbers make a trait likelier, negative ones rarer. A government without an entry
    /// gets an empty list, which leaves the weights as they were.
    /// </summary>
    private static (LeaderTraitType Trait, int Change)[] GetChanges(GovernmentType governmentType) => governmentType switch
    {
        GovernmentType.Republic or GovernmentType.ConstitutionalMonarchy => [(Populist, 10), (Technocrat, 8), (Deceitful, -8), (Hawk, -5)],
        GovernmentType.AbsoluteMonarchy => [(Honorable, 8), (Cautious, 4), (Populist, -4)],
        GovernmentType.Kommunism => [(Ideologue, 10), (Populist, 6), (Corrupt, -4)],
        GovernmentType.Theocracy => [(Ideologue, 12), (Honorable, 6), (Technocrat, -6)],
        GovernmentType.Dictatorship or GovernmentType.Fascism => [(Hawk, 12), (Paranoid, 10), (Ideologue, 8), (Trusting, -8)],
        GovernmentType.Anarchy => [(Corrupt, 15), (Deceitful, 6), (Honest, -8), (Technocrat, -8)],
        _ => [],
    };
}
