/*
 * Runs the monthly politics of a country on the shared politicalSystemState. TickPoliticalMonth
 * opens a fresh result, counts the months of war or peace, fills in missing inputs, moves the
 * indicators and then lets at most one event befall the leader. The order matters: the estimate of
 * war weariness needs the new month counts, and the chances of the events need the new indicators.
 * The events and a later TryProcessRegimeChange write into the same result, so
 * ConsumePoliticalTickResult belongs after both.
 */
using Kestrava.Engine;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Country;

/// <summary>
/// One month of politics at home: how firmly the government sits, and whether its leader stays. Only computer countries
/// live through it; the player's leader goes when the player or an ultimatum says so.
/// </summary>
public sealed partial class Government
{
    /// <summary>
    /// Filled during the month by the tick, by ReplaceHeadOfState and by a regime change, and
    /// emptied when it is consumed. The next tick overwrites whatever was not fetched.
    /// </summary>
    private PoliticalTickResult _lastPoliticalTickResult;

    public PoliticalSystemState politicalSystemState { get; private set; } = new();

    public void TickPoliticalMonth(PoliticalMonthlyContext context)
    {
        // Both types start equal, so a month without a regime change reports the same form before
        // and after.
        _lastPoliticalTickResult = new PoliticalTickResult
        {
            previousGovernmentType = governmentType,
            currentGovernmentType = governmentType,
        };
        CountMonths(context);
        CompleteInputs(ref context);
        UpdatePoliticalIndicators(context);
        ProcessPoliticalLifecycle(context);
    }

    /// <summary>Gives what the month has changed, once.</summary>
    public PoliticalTickResult ConsumePoliticalTickResult()
    {
        // A second call in the same month gets the default value, so one change cannot be handled
        // twice.
        var result = _lastPoliticalTickResult;
        _lastPoliticalTickResult = default;
        return result;
    }

    private void CountMonths(in PoliticalMonthlyContext context)
    {
        var state = politicalSystemState;
        // One of the two counters is zero after each tick. In war the caller's count wins if it is
        // above zero; otherwise the own count goes on, so a first month of war without warMonths
        // gives 1 and the next gives 2.
        state.monthsAtPeace = context.isWar ? 0 : state.monthsAtPeace + 1;
        state.monthsAtWar = !context.isWar ? 0 : context.warMonths > 0 ? context.warMonths : state.monthsAtWar + 1;
    }

    /// <summary>Works out what the caller does not know.</summary>
    private void CompleteInputs(ref PoliticalMonthlyContext context)
    {
        // These five are clamped first because the estimates below are built from them. A negative
        // value here simply becomes 0.
        context.stability01 = Clamp01(context.stability01);
        context.economyStress01 = Clamp01(context.economyStress01);
        context.corruption01 = Clamp01(context.corruption01);
        context.internalRisk01 = Clamp01(context.internalRisk01);
        context.externalThreat01 = Clamp01(context.externalThreat01);
        // For this and the next two inputs a negative value means that the caller does not know,
        // and it is estimated. Zero is a real answer and is kept.
        context.warWeariness01 = Clamp01(context.warWeariness01 >= 0 ? context.warWeariness01 : GetWarWeariness(context));
        context.intelligenceControl01 = Clamp01(
            context.intelligenceControl01 >= 0 ? context.intelligenceControl01 : GetIntelligenceControl(context));
        context.armyLoyalty01 = Clamp01(context.armyLoyalty01 >= 0 ? context.armyLoyalty01 : GetArmyLoyalty(context));
    }

    private float GetWarWeariness(in PoliticalMonthlyContext context)
    {
        // In peace the weariness fades over six months: one month after a war it is 0.2 * 5/6,
        // about 0.17, and from the sixth month on it is 0.
        var state = politicalSystemState;
        if (!context.isWar)
            return 0.2f * Clamp01((6 - state.monthsAtPeace) / 6f);
        var months = context.warMonths > 0 ? context.warMonths : state.monthsAtWar;
        // The length of the war gives nothing in its first month and the full 0.55 from month 24.
        // Bad conditions add up to 0.15 * 3 = 0.45, so the two together reach 1 at worst.
        return 0.55f * Clamp01((months - 1) / 23f)
            + 0.15f * (context.economyStress01 + context.internalRisk01 + 1 - context.stability01);
    }

    /// <summary>
    /// A filled intelligence post is worth 0.25 more than an empty one. Paranoia in the leader
    /// tightens control, honor loosens it a little.
    /// </summary>
    private float GetIntelligenceControl(in PoliticalMonthlyContext context) =>
        (headOfIntelligence.IsMinister ? 0.55f : 0.3f)
        + 0.18f * FromLeaning(leaderTraits.paranoia)
        + 0.1f * (1 - context.internalRisk01)
        - 0.05f * FromLeaning(leaderTraits.honor);

    /// <summary>
    /// The weights add up to 1, so the best conditions give full loyalty. The loyalty of the elite
    /// is last month's during a tick, since the indicators move only after the inputs are complete.
    /// </summary>
    private float GetArmyLoyalty(in PoliticalMonthlyContext context) =>
        0.35f * (context.stability01 + politicalSystemState.eliteLoyalty01)
        + 0.1f * (1 - context.economyStress01)
        + 0.2f * (1 - context.internalRisk01);

    /// <summary>Each indicator moves a part of the way to where the month pulls it.</summary>
    private void UpdatePoliticalIndicators(in PoliticalMonthlyContext context)
    {
        var state = politicalSystemState;
        var stability = context.stability01;
        var stress = context.economyStress01;
        var weariness = context.warWeariness01;
        var control = context.intelligenceControl01;

        // The three values are targets, not new levels, and may leave the range 0 to 1 before they
        // are clamped below. A leader who cares for popularity loses more support through war
        // weariness.
        var support = 0.4f + 0.25f * stability - 0.2f * stress
            - (0.08f + 0.12f * FromLeaning(leaderTraits.popularityFocus)) * weariness - 0.15f * context.corruption01;
        var elite = 0.45f + 0.25f * context.armyLoyalty01 + 0.15f * control + 0.05f * FromLeaning(leaderTraits.pragmatism)
            - 0.1f * stress - 0.07f * weariness;
        var opposition = 0.15f + 0.25f * (1 - stability) + 0.2f * stress + 0.12f * weariness + 0.12f * context.corruption01
            - (0.08f + 0.1f * FromLeaning(leaderTraits.paranoia)) * control - 0.12f * state.publicSupport01;

        // All three targets were worked out before this shift, so the opposition answers to last
        // month's support. Support at 0.4 with a target of 0.6 moves by 0.35 * 0.2 = 0.07.
        state.Shift(
            support: 0.35f * (Clamp01(support) - state.publicSupport01),
            elite: 0.3f * (Clamp01(elite) - state.eliteLoyalty01),
            opposition: 0.25f * (Clamp01(opposition) - state.oppositionPower01));
        // Comes after the shift so that it rests on this month's support and loyalty. The weights
        // add up to 1, so the target needs no clamping.
        var legitimacy = 0.15f * stability + 0.5f * state.publicSupport01 + 0.35f * state.eliteLoyalty01;
        state.Shift(legitimacy: 0.35f * (legitimacy - state.legitimacy01));
    }

    /// <summary>At most one of these happens to a leader in a month.</summary>
    private void ProcessPoliticalLifecycle(in PoliticalMonthlyContext context)
    {
        // The order sets the priority: an empty post, then death, then an election, then removal
        // from within. A country that votes but has no election due can still come to the last
        // branch.
        var rules = GovernmentRules.Get(governmentType);
        if (!headOfState.IsMinister)
            FillVacancy(context);
        else if (Dice.Rules.Chance(GetDeathChance(context, rules)))
            ReplaceDeadLeader(context, rules);
        else if (rules.hasRegularElections && IsElectionDue(context, rules))
            ResolveElection(context, rules);
        else if (rules.canInternalReplacement && Dice.Rules.Chance(GetInternalReplacementChance(context, rules)))
            ReplaceFromWithin(context);
    }

    private float GetDeathChance(in PoliticalMonthlyContext context, GovernmentRuleSet rules)
    {
        // The bands from 80 up hold for each form of government; leaderOldAgeStart matters only
        // below them. A leader of 86 has 0.015 a month.
        var age = GetHeadOfStateAge(context.Date.Year);
        var ofAge = age switch
        {
            >= 90 => 0.03f,
            >= 85 => 0.015f,
            >= 80 => 0.007f,
            _ => age >= rules.leaderOldAgeStart ? 0.003f : 0,
        };
        // Extreme hardship adds a little at any age: with weariness and stress both at 1 it is
        // 0.01 * (0.15 + 0.1) = 0.0025.
        return ofAge + 0.01f * (Math.Max(0, context.warWeariness01 - 0.85f) + Math.Max(0, context.economyStress01 - 0.9f));
    }

    private bool IsElectionDue(in PoliticalMonthlyContext context, GovernmentRuleSet rules)
    {
        var state = politicalSystemState;
        // Once queued, a snap election stays queued even if the crisis passes, until an election
        // or a change of government clears it.
        state.snapElectionQueued |= rules.canQueueSnapElection && ShouldQueueSnapElection(context);
        // A negative month means that no regular election is set. Without that test each month
        // would count as past the date.
        return state.snapElectionQueued || state.nextElectionAbsMonth >= 0 && context.Date.AbsMonth >= state.nextElectionAbsMonth;
    }

    private bool ShouldQueueSnapElection(in PoliticalMonthlyContext context)
    {
        var state = politicalSystemState;
        // The weights add up to 1. Legitimacy 0.2, opposition 0.8, stress 0.6, weariness 0.5 and
        // stability 0.2 give 0.28 + 0.16 + 0.09 + 0.05 + 0.16 = 0.74, which is enough, but only if
        // public support is also below 0.35.
        var crisis = 0.35f * (1 - state.legitimacy01) + 0.2f * state.oppositionPower01 + 0.15f * context.economyStress01
            + 0.1f * context.warWeariness01 + 0.2f * (1 - context.stability01);
        return crisis >= 0.72f && state.publicSupport01 < 0.35f;
    }

    private float GetInternalReplacementChance(in PoliticalMonthlyContext context, GovernmentRuleSet rules)
    {
        var state = politicalSystemState;
        var tenure = GetCurrentRulerTenureMonths(context.Date);
        var age = GetHeadOfStateAge(context.Date.Year);
        // The pressures add at most 0.27 to the base chance. Tenure counts from 48 months and
        // fully at 168, so 108 months add 0.015; age counts from 70 and fully at 90. Only a
        // positive leaning to honor protects the leader, a negative one does not harm.
        return Clamp01(rules.internalReplacementBaseMonthlyChance
            + 0.05f * (1 - state.legitimacy01)
            + 0.07f * (1 - state.eliteLoyalty01)
            + 0.03f * state.oppositionPower01
            + 0.05f * (1 - context.armyLoyalty01)
            + 0.02f * context.economyStress01
            + 0.03f * Clamp01((tenure - 48) / 120f)
            + 0.02f * Clamp01((age - 70) / 20f)
            - 0.04f * context.intelligenceControl01
            - 0.01f * Math.Max(0, leaderTraits.honor));
    }

    /// <summary>
    /// Counts by calendar year, so everybody ages in January. The floor of 18 covers birth years
    /// that are too late, and an empty post gives 0.
    /// </summary>
    private int GetHeadOfStateAge(int year) => headOfState.IsMinister ? Math.Max(18, year - headOfState.minister.bio.birthYear) : 0;

    private int GetCurrentRulerTenureMonths(GameMonth now)
    {
        var start = new GameMonth(politicalSystemState.rulerStartYear, politicalSystemState.rulerStartMonth);
        return Math.Max(0, now.AbsMonth - start.AbsMonth);
    }
}
