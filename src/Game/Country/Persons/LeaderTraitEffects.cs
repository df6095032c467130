using Kestrava.Game.Core;

namespace Kestrava.Game.Country;

/// <summary>What each trait does to the way a leader decides.</summary>
public static class LeaderTraitEffects
{
    public static void Apply(LeaderTraitType trait, ref LeaderBehaviorProfileType profile) => profile = profile.With(Get(trait));

    public static LeaderBehaviorProfileType Get(LeaderTraitType trait) => trait switch
    {
        LeaderTraitType.Hawk => new() { aggressiveness = 0.35f, pragmatism = -0.05f },
        LeaderTraitType.Cautious => new() { aggressiveness = -0.15f, pragmatism = 0.15f },
        LeaderTraitType.Pragmatist => new() { pragmatism = 0.35f },
        LeaderTraitType.Ideologue => new() { pragmatism = -0.25f, honor = 0.1f },
        LeaderTraitType.Honorable => new() { honor = 0.35f },
        LeaderTraitType.Deceitful => new() { honor = -0.35f, pragmatism = 0.1f },
        LeaderTraitType.Paranoid => new() { paranoia = 0.4f },
        LeaderTraitType.Trusting => new() { paranoia = -0.25f },
        LeaderTraitType.Populist => new() { popularityFocus = 0.4f, pragmatism = -0.1f },
        LeaderTraitType.Technocrat => new() { popularityFocus = -0.15f, pragmatism = 0.25f },
        LeaderTraitType.Corrupt => new() { honor = -0.2f, popularityFocus = 0.1f },
        LeaderTraitType.Honest => new() { honor = 0.2f },
        _ => default,
    };

    /// <summary>One line for the player about what the trait means.</summary>
    public static LocalizedText GetInfo(LeaderTraitType trait) => new($"leaderTrait.{trait}.info");
}
