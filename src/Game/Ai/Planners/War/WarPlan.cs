using Kestrava.Engine;
using Kestrava.Game.Core;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>
/// How a country gets ready to attack another: it arms, looks for allies, presses, and at last declares war. That takes
/// some months, and whoever watches can see it coming.
/// </summary>
public sealed class WarPlan
{
    private const int LastStage = 4;
    private const int LeastMonths = 3;
    private const int MostMonths = 12;
    private const float Step = 0.45f;
    private const float Faded = 0.15f;

    // The player's neighbours would else leave him alone for decades, whatever he does or not.
    private const float LureOfEasyPrey = 0.12f;

    public bool active { get; private set; }

    /// <summary>The country that it is about.</summary>
    public int target { get; private set; }

    public int createdMonth { get; private set; }

    public float desire01 { get; private set; }

    public float readiness01 { get; private set; }

    /// <summary>From 0 to 4; at 4 nothing but the last resolve is missing.</summary>
    public int stage { get; private set; }

    /// <summary>How much the plan makes a country want a larger army.</summary>
    public float Urgency01 => active ? 0.65f * Clamp01(0.35f * desire01 + 0.35f * readiness01 + 0.3f * stage / LastStage) : 0;

    public void Reset() => active = false;

    /// <summary>Turns to a target, or goes on with the present one; then desire and readiness draw nearer to what they should be.</summary>
    public void Advance(WarTarget newTarget, CountryAI country, AISettingsData settings, CountryDecisionContext context)
    {
        var isNew = !active || target != newTarget.countryIndex;
        if (isNew)
            (active, createdMonth, stage, desire01, readiness01) = (true, context.month, 0, 0, 0);
        target = newTarget.countryIndex;
        desire01 += Step * (GetDesire01(country, newTarget, settings, context) - desire01);
        readiness01 += Step * (GetReadiness01(newTarget, settings, context) - readiness01);
        if (!isNew && ShouldAdvanceStage())
            stage = Math.Min(stage + 1, LastStage);
    }

    /// <summary>The country is busy with other things.</summary>
    public void Decay()
    {
        desire01 = Clamp01(desire01 - 0.12f);
        readiness01 = Clamp01(readiness01 - 0.09f);
        if (desire01 <= Faded && readiness01 <= Faded)
            Reset();
    }

    /// <summary>The time has come: the plan is neither rash nor stale, and the country wants the war and can wage it.</summary>
    public bool CanDeclareWarNow(AISettingsData settings, int month)
    {
        var least = GetThreshold(settings);
        return active && stage == LastStage && month - createdMonth is >= LeastMonths and <= MostMonths && desire01 >= least && readiness01 >= least;
    }

    /// <summary>Whether the country would begin a war without a long plan: it wants it, and can wage it.</summary>
    public static bool IsReadyAtOnce(CountryAI country, WarTarget target, AISettingsData settings, CountryDecisionContext context) =>
        GetDesire01(country, target, settings, context) >= GetThreshold(settings) && GetReadiness01(target, settings, context) >= GetThreshold(settings);

    /// <summary>Nothing if there is no plan.</summary>
    internal WarPlanData? ToSaveData() => !active ? null : new()
    {
        target = target,
        createdMonth = createdMonth,
        desire = desire01,
        readiness = readiness01,
        stage = stage,
    };

    internal void Restore(WarPlanData saved)
    {
        (active, target, createdMonth) = (true, saved.target, saved.createdMonth);
        (desire01, readiness01, stage) = (Clamp01(saved.desire), Clamp01(saved.readiness), Math.Clamp(saved.stage, 0, LastStage));
    }

    private static float GetThreshold(AISettingsData settings) => Math.Clamp(settings.warThreshold, 0.55f, 0.9f);

    private static float GetDesire01(CountryAI country, WarTarget target, AISettingsData settings, CountryDecisionContext context)
    {
        var desire = (1 - 0.55f * context.internalRisk01) * (0.4f * target.casus01 + 0.3f * target.gain01 + 0.2f * target.success01
            + 0.07f * FromLeaning(country.government.leaderTraits.aggressiveness)
            + 0.03f * FromLeaning(country.government.govBehaviorProfile.expansionBias));
        var inThisWorld = Clamp01((1.1f - 0.25f * settings.diplomacyFriendliness) * Clamp01((0.85f + 0.4f * settings.worldAggression) * desire));
        var noise = 0.08f * settings.chaos * (1 - 0.45f * Clamp01(settings.intelligence - 1));
        return Clamp01(inThisWorld + (target.isEasyPrey ? LureOfEasyPrey : 0) + Dice.Rules.Range(-noise, noise));
    }

    private bool ShouldAdvanceStage() => stage switch
    {
        0 => readiness01 >= 0.4f,
        1 => readiness01 >= 0.48f && desire01 >= 0.46f,
        2 => readiness01 >= 0.54f && desire01 >= 0.52f,
        3 => readiness01 >= 0.58f && desire01 >= 0.58f,
        _ => false,
    };

    private static float GetReadiness01(WarTarget target, AISettingsData settings, CountryDecisionContext context)
    {
        var wealth = 1 - context.weakness01;
        var army = context.armyCap < 1 ? 0.5f : Clamp01(context.ourArmy / (float)context.armyCap);
        var readiness = Clamp01((1 - 0.3f * (1 - target.protectorPenalty))
            * (0.2f * target.success01 + 0.35f * (1 - context.internalRisk01) + 0.45f * wealth) + 0.25f * army);
        if (army < 0.25f)
            readiness *= 0.85f + 0.15f * Clamp01(4 * army);
        return Clamp01(readiness * (0.95f + 0.15f * Clamp01((settings.intelligence - 0.5f) / 1.5f)));
    }
}
