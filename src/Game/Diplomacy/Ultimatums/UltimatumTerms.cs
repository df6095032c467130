using Kestrava.Game.Core;

namespace Kestrava.Game.Diplomacy;

/// <summary>All figures of a kind of demand.</summary>
/// <param name="Power">What it takes to make it.</param>
/// <param name="Humiliation01">How much it hurts the pride of the country that must fulfil it.</param>
/// <param name="Cost01">How much it takes from that country, as a computer country reckons.</param>
/// <param name="CostByPlayer01">The same in an ultimatum of the player's.</param>
public sealed record UltimatumTerms(
    UltimatumDemandType Demand, DiplomacyActionType Action, float Power, float Humiliation01, float Cost01, float CostByPlayer01)
{
    private static readonly UltimatumTerms _none = new(UltimatumDemandType.None, DiplomacyActionType.Diplomacy, float.MaxValue, 0, 1, 0);

    /// <summary>How heavily the target remembers the threat.</summary>
    public float Intensity => Math.Clamp(1.35f + 0.65f * Humiliation01, 1.2f, 2.2f);

    /// <summary>What the threat itself takes from the target's relation to the issuer.</summary>
    public int RelationLoss => Math.Clamp((int)MathF.Round(MathF.Abs(DiplomacyMemory.Tuning.BaseImpact(MemoryEventType.Threat)) * Intensity), 8, 25);

    /// <summary>It does not leave the one who makes it untouched.</summary>
    public int RelationLossOfIssuer => (int)MathF.Round(0.35f * RelationLoss);

    /// <summary>In the order in which the player chooses among them.</summary>
    public static IReadOnlyList<UltimatumTerms> All { get; } =
    [
        new(UltimatumDemandType.PayMoney, DiplomacyActionType.UltimatumMoney, 8, 0.25f, 0.35f, 0.35f),
        new(UltimatumDemandType.CedeProvince, DiplomacyActionType.UltimatumProvince, 16, 0.75f, 0.65f, 0.85f),
        new(UltimatumDemandType.DemobilizeHalfOfArmy, DiplomacyActionType.UltimatumDemobilizeHalfArmy, 14, 0.65f, 0.75f, 0.75f),
        new(UltimatumDemandType.BecomeSatellite, DiplomacyActionType.UltimatumSatellization, 20, 1, 0.9f, 0.9f),
        new(UltimatumDemandType.BreakPactWith, DiplomacyActionType.UltimatumBreakPact, 10, 0.35f, 0.35f, 0.45f),
        new(UltimatumDemandType.BreakAllianceWith, DiplomacyActionType.UltimatumBreakAlliance, 12, 0.5f, 0.55f, 0.65f),
        new(UltimatumDemandType.ChangeLeader, DiplomacyActionType.UltimatumChangeLeader, 18, 0.8f, 0.7f, 0.7f),
        new(UltimatumDemandType.ChangeGovType, DiplomacyActionType.UltimatumChangeGov, 20, 0.85f, 0.8f, 0.8f),
    ];

    /// <summary>What is no demand cannot be paid.</summary>
    public static UltimatumTerms Of(UltimatumDemandType demand) => All.FirstOrDefault(terms => terms.Demand == demand) ?? _none;
}
