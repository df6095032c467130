using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>Sends the ultimatums of a country: before it declares a war, while it prepares one, and to part a neighbour from its enemies.</summary>
internal sealed class AIUltimatumPlanner(CountryAI issuer, GameWorld world)
{
    private const float LeastPressure = 0.45f;
    private const int BestFriend = 149;

    private LeaderBehaviorProfileType Leader => issuer.government.leaderTraits;

    private float Daring => FromLeaning(issuer.government.govBehaviorProfile.riskTolerance);

    /// <summary>The last demand before a war. False if none could be made.</summary>
    public bool TrySendWarUltimatum(WarTarget view, int month) => TryThreaten(
        view,
        month,
        demands => demands.ChooseForWar(),
        (ultimatum, rejected) => Clamp01((rejected ? 0.15f : 0.05f) + 0.15f * ultimatum.demandCost01
            + 0.08f * Daring + 0.12f * FromLeaning(Leader.aggressiveness)
            + 0.35f * view.success01 + 0.25f * view.casus01 + 0.2f * view.gain01));

    /// <summary>A demand that weakens the target while the country still arms.</summary>
    public bool TrySendPreWarPressureUltimatum(WarTarget view, int month) => TryThreaten(
        view,
        month,
        demands => demands.ChooseForPressure(),
        (ultimatum, rejected) => Math.Clamp((rejected ? 0.12f : 0.05f) + 0.1f * ultimatum.demandCost01
            + 0.1f * Daring + 0.15f * FromLeaning(Leader.aggressiveness)
            + 0.2f * view.casus01 + 0.25f * view.success01, 0.05f, 0.65f));

    /// <summary>Asks a neighbour to leave its alliance with a country that this one fears or hates.</summary>
    public bool TrySendForeignPolicyUltimatum(int month)
    {
        var (score, target, enemy) = FindNeighbourOfWrongFriends();
        if (target is null || score < LeastPressure)
            return false;
        var ultimatum = new UltimatumData { demandType = UltimatumDemandType.BreakAllianceWith, thirdCountryIndex = enemy };
        Address(ultimatum, target, month, score);
        ultimatum.declareWarOnReject = ultimatum.declareWarOnExpire = IsReadyForWar(target);

        // Another computer country may be fooled by a bluff. The player would only wonder at it.
        if (target.IsPlayer && !ultimatum.declareWarOnReject)
            return false;

        // The target is told how likely a war is.
        ultimatum.warChanceOnReject01 = ultimatum.declareWarOnReject ? Clamp01(0.2f + 0.45f * score) : 0;
        ultimatum.warChanceOnExpire01 = ultimatum.declareWarOnExpire ? Clamp01(0.12f + 0.35f * score) : 0;
        var (leader, profile) = (target.government.leaderTraits, target.government.govBehaviorProfile);
        var stability = target.countryEconomy.Stability01;
        var pride = 0.15f * stability + 0.2f * FromLeaning(leader.aggressiveness) + 0.35f * FromLeaning(leader.honor) + 0.3f * FromLeaning(profile.riskTolerance);
        ultimatum.acceptanceChance01 = Clamp01(0.3f + 0.25f * score + 0.35f * GetLead01(target) + 0.1f * (1 - stability) - 0.25f * pride);
        return Send(ultimatum, target);
    }

    private (float Score, ICountry? Target, int Enemy) FindNeighbourOfWrongFriends()
    {
        var profile = issuer.foreignPolicyProfile;
        var enemies = profile.priorityThreats.Concat(profile.rivals).Select(enemy => enemy.countryIndex).Where(enemy => profile.GetEnemyScore01(enemy) > 0);
        // Between equals, the player is spared.
        var neighbours = issuer.Neighbours.OrderBy(world.Countries.IsPlayerCountry).ToList();
        (float Score, ICountry? Target, int Enemy) best = default;
        foreach (var enemy in enemies)
        {
            foreach (var index in neighbours)
            {
                if (index == enemy
                    || world.Countries.GetCountry(index) is not { isDie: false } candidate
                    || issuer.diplomaticReletions.GetCountryRelation(index) is not { isWar: false, relationIndex: <= BestFriend } record
                    || candidate.diplomaticReletions.GetCountryRelation(enemy) is not { IsFreeAlliance: true }
                    || world.Diplomacy.HasActiveUltimatum(issuer.CountryIndex, index))
                    continue;
                var score = 0.1f + 0.45f * profile.GetEnemyScore01(enemy) + 0.2f * Clamp01((130 - record.relationIndex) / 110f) + 0.25f * GetLead01(candidate);
                if (score > best.Score)
                    best = (score, candidate, enemy);
            }
        }
        return best;
    }

    /// <summary>Whoever would not like the war anyway, or must not begin it, only bluffs.</summary>
    private bool IsReadyForWar(ICountry target)
    {
        if (!issuer.MayAskForWar || !issuer.IsFreeToFight(target.CountryIndex) || !issuer.CanMeetInWar(target))
            return false;
        var context = issuer.GetOrBuildContext();
        var view = AIWarTargetPlanner.ScoreWarTarget(issuer, target, issuer.diplomaticReletions.GetCountryRelation(target.CountryIndex)!, world, context);
        return WarPlan.IsReadyAtOnce(issuer, view, world.AISettings.CurrentAISettings, context);
    }

    /// <param name="getWarChance01">How likely war follows, by whether the target says no or nothing.</param>
    private bool TryThreaten(
        WarTarget view, int month, Func<UltimatumDemands, UltimatumData?> choose, Func<UltimatumData, bool, float> getWarChance01)
    {
        if (!CanThreaten(view.countryIndex, month, out var target) || choose(new UltimatumDemands(issuer, target, view, world)) is not { } ultimatum)
            return false;
        Address(ultimatum, target, month, Clamp01(0.2f * view.casus01 + 0.2f * view.gain01 + 0.6f * view.success01));
        ultimatum.warChanceOnReject01 = getWarChance01(ultimatum, true);
        ultimatum.warChanceOnExpire01 = getWarChance01(ultimatum, false);
        return Send(ultimatum, target);
    }

    private bool CanThreaten(int targetIndex, int month, out ICountry target)
    {
        target = world.Countries.GetCountry(targetIndex)!;
        if (target is not { isDie: false }
            || issuer.diplomaticReletions.GetCountryRelation(targetIndex) is not { isWar: false, isAlliance: false, isPact: false }
            || world.Diplomacy.HasActiveUltimatum(issuer.CountryIndex, targetIndex))
            return false;
        AIDiplomacy.RefreshForeignPolicyProfileIfNeeded(issuer, world, month);
        return true;
    }

    private void Address(UltimatumData ultimatum, ICountry target, int month, float pressure)
    {
        ultimatum.createdMonth = month;
        ultimatum.issuerCountryIndex = issuer.CountryIndex;
        ultimatum.targetCountryIndex = target.CountryIndex;
        ultimatum.deadlineMonth = month + GetDeadlineMonths();
        ultimatum.pressure01 = pressure;
        ultimatum.demandCost01 = UltimatumTerms.Of(ultimatum.demandType).Cost01;
        ultimatum.acceptanceChance01 = EstimateAcceptanceChance01(target, ultimatum);
    }

    private bool Send(UltimatumData ultimatum, ICountry target)
    {
        var penalty = world.Diplomacy.GetUltimatumAcceptanceMemoryPenalty01(issuer.CountryIndex, target.CountryIndex);
        ultimatum.acceptanceChance01 = Clamp01(ultimatum.acceptanceChance01 - penalty);
        return world.Diplomacy.TrySendUltimatum(ultimatum);
    }

    /// <summary>How patient the leader is.</summary>
    private int GetDeadlineMonths() =>
        Math.Clamp((int)MathF.Round(3 - 2 * FromLeaning(Leader.aggressiveness) + FromLeaning(Leader.pragmatism)), 1, 4);

    private static float EstimateAcceptanceChance01(ICountry target, UltimatumData ultimatum)
    {
        var leader = target.government.leaderTraits;
        return Clamp01(0.5f + 0.55f * ultimatum.pressure01 + 0.25f * (1 - target.countryEconomy.Stability01) + 0.2f * FromLeaning(leader.pragmatism)
            - 0.4f * ultimatum.demandCost01
            - 0.2f * FromLeaning(leader.aggressiveness)
            - 0.25f * FromLeaning(leader.honor)
            - 0.15f * FromLeaning(target.government.govBehaviorProfile.riskTolerance));
    }

    private float GetLead01(ICountry target) =>
        Clamp01((CountryPower.GetCountryPowerApprox01(issuer) - CountryPower.GetCountryPowerApprox01(target) + 0.25f) / 1.25f);
}
