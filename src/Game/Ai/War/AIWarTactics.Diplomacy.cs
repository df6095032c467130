using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>What a country at war wants from others.</summary>
public enum WarDiplomaticIntent : byte
{
    None,
    SeekAlliance,
    SeekPact,
    SeekPeace,
    SpyDestroyBuilding,
    SpyLowStability,
    SpyKillArmy,
    SpyRebel,
}

/// <param name="shouldOverrideMilitary">It is more urgent than anything that the armies could do.</param>
public readonly record struct WarDiplomacyDecision(WarDiplomaticIntent intent, bool shouldOverrideMilitary);

public static partial class AIWarTactics
{
    private const float Lost = 0.95f;
    private const int ManyAlliances = 3;

    /// <param name="hasEmergencyDefense">A province that the country can't do without is in danger.</param>
    public static WarDiplomacyDecision EvaluateWarDiplomacyDecision(CountryAI country, WarRuntimeContext war, WarPosture posture, bool hasEmergencyDefense)
    {
        var peace = ScorePeace(war, posture);
        if (war.occupiedOwnRatio01 >= Lost)
            return new(WarDiplomaticIntent.SeekPeace, true);
        if (peace >= 0.72f)
            return new(WarDiplomaticIntent.SeekPeace, peace >= 0.8f || war.shouldSeekPeace || war.occupiedOwnRatio01 >= 0.85f);

        var alliances = country.diplomaticReletions.GetAllianceCountries().Count;
        var wars = Clamp01(country.diplomaticReletions.GetWarsCount() / 3f);
        var alliance = ScoreAlliance(war, posture, alliances, wars);
        if (alliances <= ManyAlliances && alliance >= 0.67f)
            return new(WarDiplomaticIntent.SeekAlliance, alliance >= 0.76f && !hasEmergencyDefense);
        var pact = ScorePact(war, posture, alliances, wars);
        if (pact >= 0.62f)
            return new(WarDiplomaticIntent.SeekPact, pact >= 0.72f && !hasEmergencyDefense);
        var spy = ScoreSpy(war, posture, hasEmergencyDefense);
        var isHomeSafe = !hasEmergencyDefense && !war.mustRetakeIndustryProvince && war.occupiedOwnProvinceCount == 0;
        return spy >= 0.63f ? new(ChooseMission(war, posture), spy >= 0.78f && isHomeSafe) : default;
    }

    private static float GetPoverty01(WarRuntimeContext war) => Clamp01((10 - war.balance) / 20);

    private static float ScorePeace(WarRuntimeContext war, WarPosture posture)
    {
        var occupied = war.occupiedOwnRatio01;
        return Clamp01(0.28f * war.warFatigue01
            + 0.28f * occupied
            + 0.16f * (1 - war.stability01)
            + 0.12f * GetPoverty01(war)
            + 0.08f * (1 - war.recruitReserve01)
            + 0.08f * war.frontPressure01
            + (posture is WarPosture.DesperateDefense or WarPosture.DefensiveRecovery ? 0.1f : 0)
            + (war.mustRetakeIndustryProvince ? 0.08f : 0)
            + (war.occupiedOwnProvinceCount > 0 ? 0.05f : 0)
            + (occupied >= 0.6f ? 0.12f : 0)
            + (occupied >= 0.85f ? 0.18f : 0));
    }

    private static float ScoreAlliance(WarRuntimeContext war, WarPosture posture, int alliances, float wars) =>
        Clamp01(0.16f * Clamp01((3 - alliances) / 3f)
            + 0.12f * wars
            + 0.12f * war.occupiedOwnRatio01
            + 0.22f * war.frontPressure01
            + 0.3f * war.maxThreat01
            + 0.08f * (1 - war.stability01)
            + (posture is WarPosture.DesperateDefense or WarPosture.HoldFront or WarPosture.DefensiveRecovery ? 0.1f : 0));

    private static float ScorePact(WarRuntimeContext war, WarPosture posture, int alliances, float wars) =>
        Clamp01(0.18f * Clamp01((4 - alliances) / 4f)
            + 0.1f * wars
            + 0.1f * war.occupiedOwnRatio01
            + 0.18f * war.frontPressure01
            + 0.24f * war.maxThreat01
            + (posture is WarPosture.HoldFront or WarPosture.DefensiveRecovery ? 0.1f : 0));

    private static float ScoreSpy(WarRuntimeContext war, WarPosture posture, bool hasEmergencyDefense)
    {
        var score = 0.26f * war.offensivePotential01
            + 0.16f * (1 - war.warFatigue01)
            + 0.16f * (1 - war.occupiedOwnRatio01)
            + 0.1f * (1 - GetPoverty01(war))
            + 0.16f * war.maxThreat01
            + 0.08f * war.frontPressure01
            + (posture is WarPosture.HoldFront or WarPosture.LimitedOffensive or WarPosture.TotalOffensive ? 0.08f : 0);
        return Clamp01(score
            * (war.mustRetakeIndustryProvince || war.occupiedOwnProvinceCount > 0 ? 0.6f : 1)
            * (hasEmergencyDefense ? 0.4f : 1)
            * (war.occupiedOwnRatio01 >= 0.85f ? 0.25f : 1));
    }

    private static WarDiplomaticIntent ChooseMission(WarRuntimeContext war, WarPosture posture)
    {
        if (posture == WarPosture.TotalOffensive && war.offensivePotential01 >= 0.62f)
            return WarDiplomaticIntent.SpyKillArmy;
        if (war.maxThreat01 >= 0.7f && war.offensivePotential01 < 0.5f)
            return WarDiplomaticIntent.SpyRebel;
        return posture == WarPosture.DefensiveRecovery || war.warFatigue01 >= 0.55f
            ? WarDiplomaticIntent.SpyLowStability
            : WarDiplomaticIntent.SpyDestroyBuilding;
    }
}
