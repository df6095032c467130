using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>How much a country feels like each diplomatic act now, whoever it may concern.</summary>
internal sealed class ActionAppeal(CountryAI country, CountryDecisionContext context)
{
    private readonly GovernmentBehaviorProfile _profile = country.government.govBehaviorProfile;
    private readonly LeaderBehaviorProfileType _leader = country.government.leaderTraits;
    private readonly DiplomacySnapshot _snapshot = DiplomacySnapshot.Of(country);

    private bool HasReserve => country.countryEconomy.Money.Value >= country.countryEconomy.minimalMoneyInBudjetNeeded10monthIncome;

    private float Threat => context.maxThreat01;

    private float Risk => context.internalRisk01;

    private float BalanceRatio => context.balance / MathF.Max(context.monthIncome, 1);

    private float Stress => Clamp01(0.6f * Clamp01((18 - context.budgetMonths) / 15) + 0.5f * Clamp01((0.1f - BalanceRatio) / 0.35f));

    private float Comfort => Clamp01(0.6f * Clamp01((context.budgetMonths - 6) / 18) + 0.5f * Clamp01((BalanceRatio + 0.05f) / 0.2f));

    /// <summary>0 for what it can't do.</summary>
    public float Get(DiplomaticAction action) =>
        IsOpen(action) ? Clamp01(GetNeed(action)) * GetTaste(action) * GetOccasion(action) * (1 - GetHomeBrake(action) * Risk) : 0;

    /// <summary>A satellite leaves large steps to its patron, and nobody spends on others what he needs himself.</summary>
    private bool IsOpen(DiplomaticAction action) => country.diplomaticReletions.MayAfford(action).IsGiven && action switch
    {
        DiplomaticAction.OfferAlliance or DiplomaticAction.OfferPact or DiplomaticAction.OfferSatelization => !_snapshot.HasPatron,
        DiplomaticAction.CencelSatelizationFromUs => !_snapshot.HasPatron && _snapshot.Satellites > 0,
        DiplomaticAction.CencelSatelizationFromThem => _snapshot.HasPatron,
        DiplomaticAction.SendMoney or DiplomaticAction.HumanitarianAction or DiplomaticAction.SpyAction => HasReserve,
        _ => true,
    };

    private float GetNeed(DiplomaticAction action)
    {
        var (relation, good, bad) = (_snapshot.NeighbourRelation, _snapshot.GoodNeighbours, _snapshot.BadNeighbours);
        return action switch
        {
            DiplomaticAction.OfferAlliance => _snapshot.AllianceCandidates < 1 ? 0 : (0.65f + 0.35f * Clamp01(_snapshot.AllianceCandidates / 2f))
                * (0.45f * Threat + 0.3f * good + 0.2f * Clamp01((relation - 80) / 60) + 0.15f * Lean(0.35f * _leader.pragmatism)),
            DiplomaticAction.OfferPact => _snapshot.PactCandidates < 1 ? 0 : (0.6f + 0.4f * Clamp01(_snapshot.PactCandidates / 3f))
                * (0.2f * Clamp01((relation - 70) / 70) + 0.25f * Threat + 0.45f * Clamp01((140 - relation) / 50) + 0.1f * Lean(0.25f * _leader.pragmatism)),
            DiplomaticAction.CancelAlliance => _snapshot.Alliances < 1 ? 0 : (1 + 0.15f * Clamp01((_snapshot.Alliances - 1) / 5f))
                * (0.2f * (1 - Threat) + 0.35f * Risk + 0.25f * Stress + 0.25f * FromLeaning(_leader.paranoia)) * (1 - 0.45f * FromLeaning(_leader.honor)),
            DiplomaticAction.CancelPact => _snapshot.Pacts < 1 ? 0 : (1 + 0.1f * Clamp01((_snapshot.Pacts - 1) / 9f))
                * (0.25f * (1 - Threat) + 0.3f * Risk + 0.25f * Stress + 0.2f * FromLeaning(_leader.paranoia)) * (1 - 0.3f * FromLeaning(_leader.honor)),
            DiplomaticAction.OfferSatelization => (1 - 0.45f * Threat)
                * (0.4f * Lean(0.35f * _leader.aggressiveness)
                    + 0.3f * Lean(0.35f * _profile.riskTolerance + 0.1f * _leader.pragmatism)
                    + 0.3f * Clamp01((relation - 85) / 55)),
            DiplomaticAction.CencelSatelizationFromUs => 0.7f * Stress + 0.3f * Lean(0.25f * _leader.pragmatism),
            DiplomaticAction.CencelSatelizationFromThem => (1 - 0.55f * Threat)
                * (0.45f * Clamp01(0.6f * (1 - Risk) + (context.balance > 0 ? 0.25f : 0) + 0.15f)
                    + 0.3f * Lean(0.35f * _profile.riskTolerance + 0.15f * _leader.aggressiveness + 0.1f * _leader.pragmatism)
                    + 0.25f * Clamp01((120 - context.avgNeighborRel) / 35)),
            DiplomaticAction.SpyAction => 0.4f * Threat + 0.35f * bad
                + 0.15f * Lean(0.25f * _leader.aggressiveness) + 0.1f * Lean(0.2f * _profile.riskTolerance),
            DiplomaticAction.AskMoney => 0.65f * Stress + 0.1f + 0.05f * Clamp01((relation - 70) / 70) + 0.1f * Lean(0.25f * _leader.pragmatism),
            DiplomaticAction.SendMoney => 0.5f * Comfort + 0.3f * good + 0.2f * Lean(0.15f * _leader.pragmatism),
            DiplomaticAction.HumanitarianAction => 0.55f * Comfort + 0.35f * good + 0.1f,
            DiplomaticAction.SellProvince => 0.7f * Stress + 0.3f * Threat,
            DiplomaticAction.ShowRespect => 0.35f * Clamp01((relation - 85) / 60) + 0.25f * good + 0.2f * Lean(0.3f * _profile.diplomacyBias)
                + 0.1f * Lean(0.2f * _leader.honor) + 0.1f * Lean(0.15f * _leader.popularityFocus),
            DiplomaticAction.ShowDeference => (_snapshot.HasPatron ? 0.25f : 0) + 0.3f * Threat + 0.2f * Clamp01((relation - 90) / 60)
                + 0.15f * Lean(0.25f * _profile.diplomacyBias) + 0.1f * Lean(0.2f * _leader.pragmatism),
            DiplomaticAction.IssueProtest => 0.35f * bad + 0.25f * Threat + 0.2f * Lean(0.25f * _leader.paranoia)
                + 0.15f * Lean(0.2f * _leader.aggressiveness) + 0.05f * Lean(0.1f * _leader.honor),
            DiplomaticAction.DiplomaticInsult => 0.35f * bad + 0.25f * Threat + 0.2f * Lean(0.3f * _leader.aggressiveness)
                + 0.15f * Lean(0.2f * _leader.paranoia) + 0.05f * Risk,
            _ => 0,
        };
    }

    /// <summary>What the act means to this government and leader. Trouble at home makes a country that needs calm hold back.</summary>
    private float GetTaste(DiplomaticAction action)
    {
        var (aggression, pragmatism, honor) = (FromLeaning(_leader.aggressiveness), FromLeaning(_leader.pragmatism), FromLeaning(_leader.honor));
        var (paranoia, popularity) = (FromLeaning(_leader.paranoia), FromLeaning(_leader.popularityFocus));
        var (diplomacy, daring) = (FromLeaning(_profile.diplomacyBias), FromLeaning(_profile.riskTolerance));
        var taste = action switch
        {
            DiplomaticAction.OfferAlliance or DiplomaticAction.OfferPact =>
                (0.85f + 0.25f * pragmatism) * (0.85f + 0.25f * diplomacy) * (0.9f + 0.2f * popularity) * (0.9f + 0.15f * honor),
            DiplomaticAction.CancelAlliance or DiplomaticAction.CancelPact =>
                (1.1f - 0.3f * honor) * (0.9f + 0.2f * paranoia) * (0.95f + 0.1f * aggression),
            DiplomaticAction.HumanitarianAction or DiplomaticAction.SendMoney =>
                (1.05f - 0.2f * aggression) * (0.85f + 0.25f * popularity) * (0.85f + 0.25f * honor) * (0.9f + 0.2f * diplomacy),
            DiplomaticAction.SpyAction => (0.95f + 0.15f * daring) * (0.95f + 0.2f * aggression) * (0.8f + 0.45f * paranoia)
                * (1.1f - 0.25f * honor) * (1.05f - 0.15f * popularity),
            DiplomaticAction.AskMoney => (0.9f + 0.2f * pragmatism) * (1.05f - 0.15f * honor),
            DiplomaticAction.OfferSatelization =>
                (1.05f - 0.2f * popularity) * (1.05f - 0.15f * pragmatism) * (0.85f + 0.35f * aggression) * (0.9f + 0.25f * daring),
            DiplomaticAction.CencelSatelizationFromThem =>
                (1.05f - 0.2f * pragmatism) * (0.85f + 0.25f * aggression) * (0.85f + 0.25f * daring) * (0.85f + 0.2f * paranoia),
            DiplomaticAction.ShowRespect =>
                (1.05f - 0.1f * aggression) * (0.9f + 0.25f * diplomacy) * (0.9f + 0.15f * honor) * (0.9f + 0.15f * popularity),
            DiplomaticAction.ShowDeference =>
                (1.05f - 0.1f * honor) * (0.9f + 0.15f * pragmatism) * (0.9f + 0.2f * diplomacy) * (0.95f + 0.1f * paranoia),
            DiplomaticAction.IssueProtest => (0.9f + 0.15f * paranoia) * (0.9f + 0.15f * honor) * (0.9f + 0.1f * aggression),
            DiplomaticAction.DiplomaticInsult =>
                (1.05f - 0.1f * popularity) * (0.85f + 0.25f * aggression) * (0.9f + 0.15f * paranoia) * (1.05f - 0.15f * diplomacy),
            _ => 1,
        };
        return Math.Clamp(taste * (1 - 0.45f * Risk * FromLeaning(_profile.stabilityNeed)), 0.55f, 1.55f);
    }

    /// <summary>A country keeps no more allies and pacts than it can look after, and spies the more, the more its enemies weigh on it.</summary>
    private float GetOccasion(DiplomaticAction action) => action switch
    {
        DiplomaticAction.OfferAlliance => GetRoom(_snapshot.Alliances, GetAlliancePoliticalCapacity(), 0.65f),
        DiplomaticAction.OfferPact => GetRoom(_snapshot.Pacts, GetPactPoliticalCapacity(), 0.55f),
        DiplomaticAction.SpyAction => 1 + 0.45f * country.foreignPolicyProfile.GetHostilePressure01(),
        _ => 1,
    };

    private static float GetRoom(int count, int capacity, float weight) => count >= capacity ? 0 : 1 - weight * count / capacity;

    private int GetAlliancePoliticalCapacity() => 1
        + (country.countryStatus is CountrySizeStatus.GreatPower or CountrySizeStatus.Superpower ? 1 : 0)
        + (Threat >= 0.55f ? 1 : 0)
        + (FromLeaning(_profile.diplomacyBias) >= 0.65f || FromLeaning(_leader.pragmatism) >= 0.65f ? 1 : 0)
        - (Risk >= 0.6f ? 1 : 0)
        - (Stress >= 0.65f ? 1 : 0);

    private int GetPactPoliticalCapacity() => 2
        + (country.countryStatus is CountrySizeStatus.RegionalPower or CountrySizeStatus.GreatPower or CountrySizeStatus.Superpower ? 1 : 0)
        + (Threat >= 0.45f ? 1 : 0)
        + (FromLeaning(_profile.diplomacyBias) >= 0.6f || FromLeaning(_leader.pragmatism) >= 0.6f ? 1 : 0)
        - (Risk >= 0.7f ? 1 : 0)
        - (Stress >= 0.75f ? 1 : 0);

    /// <summary>How much trouble at home keeps a country from each act.</summary>
    private static float GetHomeBrake(DiplomaticAction action) => action switch
    {
        DiplomaticAction.OfferSatelization => 0.55f,
        DiplomaticAction.OfferAlliance or DiplomaticAction.OfferPact => 0.35f,
        DiplomaticAction.SpyAction => 0.25f,
        DiplomaticAction.SendMoney or DiplomaticAction.HumanitarianAction => 0.15f,
        DiplomaticAction.ShowRespect or DiplomaticAction.IssueProtest => 0.1f,
        DiplomaticAction.ShowDeference or DiplomaticAction.DiplomaticInsult => 0.05f,
        _ => 0,
    };

    /// <summary>Half, moved by a small leaning.</summary>
    private static float Lean(float leaning) => Clamp01(0.5f + leaning);

    /// <summary>How the country stands with all others, at one glance.</summary>
    private sealed record DiplomacySnapshot
    {
        private const int GoodRelation = 110;
        private const int BadRelation = 89;
        private const int FairRelation = 85;

        public bool HasPatron { get; private init; }

        public int Satellites { get; private init; }

        public int Alliances { get; private init; }

        public int Pacts { get; private init; }

        public int AllianceCandidates { get; private init; }

        public int PactCandidates { get; private init; }

        public float NeighbourRelation { get; private init; }

        /// <summary>The share of the neighbours that like the country, and that of those who don't.</summary>
        public float GoodNeighbours { get; private init; }

        public float BadNeighbours { get; private init; }

        public static DiplomacySnapshot Of(CountryAI country)
        {
            var relations = country.diplomaticReletions;
            var strangers = relations.countryReletions.Where(record => !record.isWar).ToList();
            var neighbours = country.Neighbours.Select(relations.GetCountryRelation).OfType<CountryReletion>().ToList();
            var count = MathF.Max(1, neighbours.Count);
            return new DiplomacySnapshot
            {
                HasPatron = relations.isSatelliteBehaviour,
                Satellites = relations.GetSatelliteCountries().Count,
                Alliances = relations.GetAllianceCountries().Count,
                Pacts = relations.GetPactCountries().Count,
                AllianceCandidates = strangers.Count(record => record is { isAlliance: false, relationIndex: >= GoodRelation }),
                PactCandidates = strangers.Count(record => record is { isPact: false, relationIndex: >= FairRelation }),
                NeighbourRelation = neighbours.Count == 0 ? 100 : neighbours.Sum(record => record.relationIndex) / count,
                GoodNeighbours = neighbours.Count(record => record.relationIndex >= GoodRelation) / count,
                BadNeighbours = neighbours.Count(record => record.relationIndex <= BadRelation) / count,
            };
        }
    }
}
