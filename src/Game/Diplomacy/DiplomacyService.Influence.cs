using static Kestrava.Game.Diplomacy.DiplomaticInfluenceEventType;

namespace Kestrava.Game.Diplomacy;

/// <summary>What a country's standing in the world gains and loses.</summary>
public sealed partial class DiplomacyService
{
    private const float StrongestEvent = 3;

    public float GetMonthlyDecay(float currentInfluence) => currentInfluence switch
    {
        >= 95 => 1.5f,
        >= 80 => 1,
        >= 60 => 0.5f,
        _ => 0,
    };

    public float GetDelta(DiplomaticInfluenceEventType eventType, float modifier) =>
        GetBaseDelta(eventType) * Math.Clamp(modifier, 0, StrongestEvent);

    private static float GetBaseDelta(DiplomaticInfluenceEventType eventType) => eventType switch
    {
        SignAlliance => 2,
        SignPact => 1,
        FulfillAllianceCall => 5,
        RefuseAllianceCall => -12,
        BreakAllianceDuringWar => -18,
        GuaranteeIndependence => 4,
        FailGuarantee => -14,
        HumanitarianMission => 1,
        SpyActionFailed => -0.5f,
        CreateOrganization => 8,
        BecomeOrganizationLeader => 8,
        MonthlyOrganizationLeadership => 1,
        ResolutionPassed => 6,
        ResolutionFailed => -2,
        ResolutionFailedAfterPressure => -5,
        OrganizationSanctionsAgainstUs => -12,
        ExpelledFromOrganization => -20,
        LeaderBilateralMeeting => 1,
        SuccessfulConference => 4,
        MajorInternationalSummit => 8,
        PeaceConferenceSuccess => 12,
        ConferenceFailed => -1,
        ConferenceScandal => -5,
        DeclareWarWithoutCasusBelli => -8,
        BreakPeaceTreaty => -15,
        AggressiveExpansion => -6,
        DiplomaticInsult => -2,
        DiplomaticDeference => 2,
        _ => 0,
    };
}
