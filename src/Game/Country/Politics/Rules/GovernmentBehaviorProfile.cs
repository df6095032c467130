/*
 * Gives each form of government a fixed set of leanings. RegimeTransitionRules passes
 * expansionBias through Share.FromLeaning, which maps -1 to 1 onto 0 to 1 and cuts off what lies
 * beyond: the 0.55 of Fascism counts as 0.775.
 */
using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>How a form of government leans when the computer plans for it.</summary>
public readonly record struct GovernmentBehaviorProfile(
    float economyBias, float expansionBias, float diplomacyBias, float riskTolerance, float stabilityNeed);

public static class GovernmentProfiles
{
    /// <summary>
    /// A form without a row gets neutral leanings and a stabilityNeed of 0.2 instead of an
    /// exception.
    /// </summary>
    public static GovernmentBehaviorProfile Get(GovernmentType governmentType) => governmentType switch
    {
        GovernmentType.Republic => new(0, -0.1f, 0.35f, -0.05f, 0.35f),
        GovernmentType.ConstitutionalMonarchy => new(0, -0.05f, 0.25f, -0.05f, 0.3f),
        GovernmentType.AbsoluteMonarchy => new(0, 0.2f, 0.05f, 0.2f, 0.1f),
        GovernmentType.Kommunism => new(0, 0.1f, 0.1f, 0.05f, 0.4f),
        GovernmentType.Theocracy => new(0, 0.15f, -0.05f, 0.1f, 0.45f),
        GovernmentType.Dictatorship => new(0, 0.35f, -0.05f, 0.3f, 0.15f),
        GovernmentType.Fascism => new(0, 0.55f, -0.2f, 0.4f, 0.05f),
        GovernmentType.Anarchy => new(0, -0.25f, -0.25f, 0.5f, 0.8f),
        _ => new(0, 0, 0, 0, 0.2f),
    };
}
