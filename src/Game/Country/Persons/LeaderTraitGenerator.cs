using Kestrava.Engine;
using Kestrava.Game.Core;
using static Kestrava.Game.Core.LeaderTraitType;

namespace Kestrava.Game.Country;

public enum GeneratedPersonQuality
{
    Good,
    Bad,
    Mixed,
}

/// <summary>Draws the traits of new politicians and says how someone with such traits decides.</summary>
public static class LeaderTraitGenerator
{
    private const float HiddenTraitShare = 0.5f;
    private const int HiddenNegativeChange = 12;

    /// <summary>What people would rather not show.</summary>
    private static readonly LeaderTraitType[] Negativeish = [Corrupt, Deceitful, Paranoid];

    public static LeaderBehaviorProfileType BuildLeaderTraits(LeaderTraitType[]? visibleTraits, LeaderTraitType[]? hiddenTraits)
    {
        var profile = default(LeaderBehaviorProfileType);
        foreach (var trait in visibleTraits ?? [])
            LeaderTraitEffects.Apply(trait, ref profile);
        foreach (var trait in hiddenTraits ?? [])
            profile = profile.With(LeaderTraitEffects.Get(trait), HiddenTraitShare);
        return profile;
    }

    public static void GenerateTraits(
        MinistryType ministry,
        GovernmentType govType,
        GeneratedPersonQuality quality,
        out LeaderTraitType[] visibleTraits,
        out LeaderTraitType[] hiddenTraits)
    {
        var weights = GetWeights(ministry, govType, quality);
        var count = DrawVisibleCount(quality);
        var hasHiddenTrait = Dice.Rules.Chance(GetHiddenTraitChance(ministry, quality));

        var visible = new List<LeaderTraitType>();
        while (visible.Count < count)
            visible.Add(WeightedRandomUtil.PickWeighted(weights, visible));
        visibleTraits = [.. visible];
        hiddenTraits = hasHiddenTrait ? [PickHiddenTrait(weights, visible)] : [];
    }

    private static OrderedDictionary<LeaderTraitType, int> GetWeights(
        MinistryType ministry, GovernmentType govType, GeneratedPersonQuality quality)
    {
        var tables = LeaderTraitWeightTables.ByMinistry;
        var weights = WeightedRandomUtil.Clone(tables.GetValueOrDefault(ministry) ?? tables[MinistryType.HeadOfState]);
        GovernmentTraitBias.ApplyBias(weights, govType);
        ApplyQualityBias(weights, quality);
        return weights;
    }

    private static void ApplyQualityBias(OrderedDictionary<LeaderTraitType, int> weights, GeneratedPersonQuality quality)
    {
        (LeaderTraitType Trait, int Change)[] changes = quality switch
        {
            GeneratedPersonQuality.Good => [(Honest, 10), (Honorable, 8), (Technocrat, 6), (Corrupt, -8), (Deceitful, -6)],
            GeneratedPersonQuality.Bad => [(Corrupt, 10), (Deceitful, 8), (Paranoid, 6), (Honest, -8), (Honorable, -6)],
            _ => [],
        };
        foreach (var (trait, change) in changes)
            WeightedRandomUtil.Change(weights, trait, change);
    }

    private static int DrawVisibleCount(GeneratedPersonQuality quality) => quality switch
    {
        GeneratedPersonQuality.Good => Dice.Rules.Range(2, 4),
        GeneratedPersonQuality.Bad => Dice.Rules.Range(1, 3),
        _ => Dice.Rules.Range(1, 4),
    };

    private static float GetHiddenTraitChance(MinistryType ministry, GeneratedPersonQuality quality)
    {
        var chance = quality switch
        {
            GeneratedPersonQuality.Bad => 0.25f,
            GeneratedPersonQuality.Mixed => 0.18f,
            _ => 0.1f,
        };
        return ministry == MinistryType.HeadOfIntelligence ? chance + 0.1f : chance;
    }

    private static LeaderTraitType PickHiddenTrait(OrderedDictionary<LeaderTraitType, int> weights, List<LeaderTraitType> visible)
    {
        var hiddenWeights = WeightedRandomUtil.Clone(weights);
        foreach (var trait in Negativeish)
            WeightedRandomUtil.Change(hiddenWeights, trait, HiddenNegativeChange);
        return WeightedRandomUtil.PickWeighted(hiddenWeights, visible);
    }
}
