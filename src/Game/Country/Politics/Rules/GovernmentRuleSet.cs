/*
 * Looks up how leaders change under each form of government. Only the Republic holds elections;
 * the other forms are built by Regime, directly or through Monarchy, and rely on internal
 * replacement.
 */
using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>How a form of government changes its leaders.</summary>
public readonly record struct GovernmentRuleSet(
    bool hasRegularElections,
    bool canQueueSnapElection,
    bool hereditarySuccession,
    bool canInternalReplacement,
    int electionTermMonths,
    float internalReplacementBaseMonthlyChance,
    int leaderOldAgeStart);

public static class GovernmentRules
{
    /// <summary>
    /// The Republic has a term of 48 months and a replacement chance of 0, in line with its flags.
    /// </summary>
    public static GovernmentRuleSet Get(GovernmentType governmentType) => governmentType switch
    {
        GovernmentType.Republic => new(true, true, false, false, 48, 0, 72),
        GovernmentType.ConstitutionalMonarchy => Monarchy(0.0015f),
        GovernmentType.AbsoluteMonarchy => Monarchy(0.0025f),
        GovernmentType.Kommunism => Regime(0.0035f, 72),
        GovernmentType.Theocracy => Regime(0.003f, 74),
        GovernmentType.Dictatorship => Regime(0.0045f, 72),
        GovernmentType.Fascism => Regime(0.005f, 70),
        GovernmentType.Anarchy => Regime(0.012f, 68),
        _ => Regime(0.003f, 72),
    };

    /// <summary>
    /// Inheritance comes on top of internal replacement, which stays allowed with the chance given
    /// here.
    /// </summary>
    private static GovernmentRuleSet Monarchy(float replacementChance) => Regime(replacementChance, 74) with { hereditarySuccession = true };

    private static GovernmentRuleSet Regime(float replacementChance, int oldAge) => new(false, false, false, true, 0, replacementChance, oldAge);
}
