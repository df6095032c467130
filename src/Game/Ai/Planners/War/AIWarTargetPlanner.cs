using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>Looks for the country that another would best attack.</summary>
internal static class AIWarTargetPlanner
{
    /// <summary>Whoever is liked more than this is safe.</summary>
    private const int HighestRelation = 119;

    /// <summary>So many times as large an army holds out against any attack.</summary>
    private const float HopelessOdds = 1.2f;

    /// <summary>Over the sea, only an army half as large at most comes into question.</summary>
    private const float OddsOverSea = 0.5f;

    private const float EasyPrey = 0.25f;

    private const float FullMemories = 40;

    /// <summary>
    /// Only a neighbour comes into question, or for a country with a fleet a weak one across a narrow sea: what lies beyond others
    /// could not be kept, however much it is hated.
    /// </summary>
    public static WarTarget? TryChooseWarTarget(CountryAI country, GameWorld world, CountryDecisionContext context)
    {
        if (country.isDie || country.tutorialBehaviour || country.IsWar || country.diplomaticReletions.isSatelliteBehaviour)
            return null;
        if (!country.MayAskForWar || country.IsRebelInCountry || country.isRebelOccupatedProvince || context.internalRisk01 >= 0.8f)
            return null;
        WarTarget? best = null;
        foreach (var (index, odds) in FindInReach(country, world))
        {
            if (country.diplomaticReletions.HasTruceWith(index)
                || country.diplomaticReletions.GetCountryRelation(index) is not { } record
                || world.Countries.GetCountry(index) is not { isDie: false } target
                || !IsFairGame(record)
                || target.army.GetAllArmyUnitsCount() > odds * Math.Max(context.ourArmy, 1))
                continue;
            var view = ScoreWarTarget(country, target, record, world, context);
            if (view.finalScore > (best?.finalScore ?? 0))
                best = view;
        }
        return best;
    }

    public static WarTarget ScoreWarTarget(CountryAI country, ICountry target, CountryReletion record, GameWorld world, CountryDecisionContext context)
    {
        var isNeighbour = country.Neighbours.Contains(target.CountryIndex);
        var trust = AIDiplomacy.GetHistoryTrust01(record, context.month);
        var protector = CountryPower.GetProtectorPower01(target);
        var busy = Clamp01(target.diplomaticReletions.GetWarsCount() / 3f);
        var memories = Math.Clamp(GetMemories(record, context.month) / FullMemories, -1, 1);
        var grudge = (1 - memories) / 2;

        var affinity = Clamp01(0.25f * trust
            + 0.35f * CountryMatch.GetIdeologyMatch01(country, target)
            + 0.2f * CountryMatch.GetReligionMatch01(country, target)
            + 0.2f * CountryMatch.GetCultureMatch01(country, target)) * (1 - 0.2f * grudge);
        var casus = Clamp01(0.55f * (1 - Clamp01((record.relationIndex - 70) / 80f))
            + 0.35f * (1 - affinity)
            + 0.2f * Clamp01(0.5f - trust)
            + 0.18f * grudge);
        var weak = Clamp01((1.2f - target.army.GetAllArmyUnitsCount() / (float)Math.Max(context.ourArmy, 1)) / 0.6f);
        var spoils = Clamp01(0.6f * weak + 0.35f * (1 - target.countryEconomy.Stability01) + 0.18f * busy);
        var gain = Clamp01(0.35f + 0.45f * spoils + 0.35f * casus);
        var success = Clamp01(0.7f * weak + 0.2f * Clamp01((0.9f - protector) / 0.7f) + 0.1f * busy);

        var isEasyPrey = target.IsPlayer && context.ourArmy > 0 && target.army.GetAllArmyUnitsCount() <= EasyPrey * context.ourArmy;
        var protectorPenalty = 1 - 0.75f * protector;
        // A war over the sea tempts less, whatever there is to gain.
        var score = (isNeighbour ? 1 : 0.55f) * (0.6f * gain + 0.4f * success) * protectorPenalty * GetRestraint(context) * GetDaring(country);
        return new WarTarget(target.CountryIndex, Clamp01(score), casus, gain, success, protectorPenalty, memories, busy, isEasyPrey);
    }

    /// <returns>Each with how large its army may be, measured by the country's own.</returns>
    private static IEnumerable<(int Country, float Odds)> FindInReach(CountryAI country, GameWorld world)
    {
        var range = MarchingRange.FindCountries(country, world);
        var onFoot = country.Neighbours.Where(range.Contains).Select(index => (index, HopelessOdds));
        var overSea = LandingRange.FindCountries(country, world).Where(index => !range.Contains(index)).Select(index => (index, OddsOverSea));
        return onFoot.Concat(overSea);
    }

    /// <summary>Neither bound to the country, nor at war with it, nor much liked.</summary>
    private static bool IsFairGame(CountryReletion record) => record is
    { isAlliance: false, isPact: false, isSatellite: false, isPatron: false, isWar: false, relationIndex: <= HighestRelation };

    /// <summary>Troubles of its own, and danger from others, keep a country at home.</summary>
    private static float GetRestraint(CountryDecisionContext context) =>
        (1 - 0.55f * context.internalRisk01)
        * (1 - 0.45f * context.weakness01)
        * (1 - 0.15f * context.maxThreat01);

    private static float GetDaring(CountryAI country)
    {
        var (profile, leader) = (country.government.govBehaviorProfile, country.government.leaderTraits);
        return (0.8f + 0.35f * FromLeaning(leader.aggressiveness))
            * (0.85f + 0.25f * FromLeaning(profile.expansionBias))
            * (0.85f + 0.2f * FromLeaning(profile.riskTolerance))
            * (1.1f - 0.25f * FromLeaning(leader.honor))
            * (1.05f - 0.15f * FromLeaning(leader.pragmatism))
            * (0.9f + 0.1f * FromLeaning(leader.paranoia));
    }

    private static float GetMemories(CountryReletion record, int month) => record.memoryLog?.GetInfluence(month, DiplomacyMemory.Tuning) ?? 0;
}
