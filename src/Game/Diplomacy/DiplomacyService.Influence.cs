using static Kestrava.Game.Diplomacy.DiplomaticInfluenceEventType;

namespace Kestrava.Game.Diplomacy;

/// <summary>What a country's standing in the world gains and loses.</summary>
public sealed partial class DiplomacyService
{
    private const float StrongestEvent = 3;

    /// <summary>What the greatest economy is worth, what one of a tenth of its size has less, and what any state is worth.</summary>
    private const float StandingOfGreatest = 95;
    private const float StandingOfTenfold = 30;
    private const float StandingOfSmallest = 15;
    private const float StandingRegained = 0.1f;

    public float GetMonthlyDecay(float currentInfluence) => currentInfluence switch
    {
        >= 95 => 1.5f,
        >= 80 => 1,
        >= 60 => 0.5f,
        _ => 0,
    };

    public float GetDelta(DiplomaticInfluenceEventType eventType, float modifier) =>
        GetBaseDelta(eventType) * Math.Clamp(modifier, 0, StrongestEvent);

    /// <summary>
    /// Insults wear down the standing of computer countries, and they hold no conferences to raise it. What their economies mean
    /// to the world brings it back by and by, so that giants stay giants. The player sees to his own.
    /// </summary>
    private void RestoreStandings()
    {
        var products = _world!.Countries.CountryAIList.Where(country => !country.isRebel)
            .Select(country => (country.countryEconomy, Product: _world.ResourceCalculator.GetCountryGDP(country)))
            .ToList();
        var greatest = products.Select(each => each.Product).Append(_world.ResourceCalculator.GetCountryGDP(_world.Player)).Max();
        foreach (var (economy, product) in products)
        {
            var standing = MathF.Max(StandingOfSmallest, StandingOfGreatest + StandingOfTenfold * MathF.Log10(product / greatest));
            var lost = standing - economy.DiplomaticInfluence.Value;
            if (lost > 0)
                economy.ChangeDiplomaticInfluence(StandingRegained * lost, true);
        }
    }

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
