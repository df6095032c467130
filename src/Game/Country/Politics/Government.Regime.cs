/*
 * Decides whether a computer country's form of government collapses, and carries the change out.
 * TryProcessRegimeChange checks the cooldown, rolls against a chance made from pressure and a
 * threshold for each form, and lets RegimeTransitionRules pick the successor. ResolveRegimeChange
 * then switches the form, replaces the leader, sets the cooldown and resets the indicators,
 * writing into the result that the monthly tick opened. It must therefore run after the tick and
 * before the result is consumed.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Country;

/// <summary>How a form of government falls and another takes its place.</summary>
public sealed partial class Government
{
    private const int RegimeChangeCooldownMonths = 96;

    /// <summary>The last step of a political month: the whole form of government may fall. The player's never does.</summary>
    public bool TryProcessRegimeChange(PoliticalMonthlyContext context)
    {
        // Leaves before any dice are rolled or inputs completed.
        if (_country.IsPlayer)
            return false;
        // Fills in the unknown inputs itself, so it does not depend on the tick having completed
        // this context.
        CompleteInputs(ref context);
        // The date is tested first, so no dice are rolled while a change is ruled out.
        if (!IsRegimeChangePossible(context.Date) || !Dice.Rules.Chance(GetRegimeChangeChance(context)))
            return false;
        var nextType = RegimeTransitionRules.PickNextGovernmentType(
            governmentType, politicalSystemState, context, leaderTraits, govBehaviorProfile);
        // Picking the present form counts as no change: no cooldown starts, and the next month may
        // roll again.
        if (nextType == governmentType)
            return false;
        ResolveRegimeChange(context, nextType);
        return true;
    }

    /// <summary>A month has room for one change at the top, and a new regime for some years.</summary>
    private bool IsRegimeChangePossible(GameMonth now) =>
        now.AbsMonth != politicalSystemState.lastTransitionAbsMonth && now.AbsMonth >= politicalSystemState.regimeChangeCooldownAbsMonth;

    private float GetRegimeChangeChance(in PoliticalMonthlyContext context)
    {
        var state = politicalSystemState;
        // The weights add up to 1, so the pressure can be compared directly with the thresholds.
        var pressure = Clamp01(0.26f * (1 - state.legitimacy01)
            + 0.18f * (1 - state.eliteLoyalty01)
            + 0.18f * state.oppositionPower01
            + 0.16f * context.internalRisk01
            + 0.1f * context.economyStress01
            + 0.06f * context.warWeariness01
            + 0.06f * context.corruption01);
        // Pressure up to the threshold gives no chance at all; each 0.1 above it gives 0.25. At a
        // pressure of 0.7 an anarchy has (0.7 - 0.58) * 2.5 = 0.3, while a republic has 0.
        return Clamp01((pressure - GetRegimeChangeThreshold()) * 2.5f);
    }

    /// <summary>
    /// The higher the value, the more pressure the form withstands. Even at full pressure a
    /// republic reaches only 0.18 * 2.5 = 0.45 a month, while an anarchy is certain to fall.
    /// </summary>
    private float GetRegimeChangeThreshold() => governmentType switch
    {
        GovernmentType.Republic => 0.82f,
        GovernmentType.ConstitutionalMonarchy => 0.8f,
        GovernmentType.AbsoluteMonarchy => 0.76f,
        GovernmentType.Kommunism or GovernmentType.Theocracy => 0.77f,
        GovernmentType.Dictatorship => 0.74f,
        GovernmentType.Fascism => 0.72f,
        GovernmentType.Anarchy => 0.58f,
        _ => 0.78f,
    };

    private void ResolveRegimeChange(in PoliticalMonthlyContext context, GovernmentType nextType)
    {
        // Must be read before SetGovernmentType, which overwrites governmentType; afterwards the
        // old form would be lost.
        _lastPoliticalTickResult.previousGovernmentType = governmentType;
        _lastPoliticalTickResult.currentGovernmentType = nextType;
        _lastPoliticalTickResult.hasRegimeChange = true;
        // The form changes before the candidates and the leader do, so that both are chosen under
        // the new one. Passing false for isInit lets the diplomacy hear of the change.
        SetGovernmentType(nextType, isInit: false);
        GenerateNewPersonList();
        ReplaceHeadOfState(context, RollFateOfFallenLeader(nextType), LeaderReplacementMode.Internal);

        var state = politicalSystemState;
        // Counted from this month: a change in month 1000 allows the next one from month 1096.
        state.regimeChangeCooldownAbsMonth = context.Date.AbsMonth + RegimeChangeCooldownMonths;
        state.regimeChangesCount++;
        // A snap election called under the old regime is not carried over to a new one that votes
        // too.
        state.snapElectionQueued = false;
        SyncElectionScheduleAfterGovernmentChange(context.Date);
        ApplyPoliticalShockAfterRegimeChange();
    }

    /// <summary>
    /// The new form decides the fate, not the fallen one. Where no harsh fate is rolled, the old
    /// leader stays available.
    /// </summary>
    private static PersonStatus RollFateOfFallenLeader(GovernmentType nextType) => nextType switch
    {
        GovernmentType.Kommunism or GovernmentType.Dictatorship or GovernmentType.Fascism => RollFate(0.5f, PersonStatus.Imprisoned),
        GovernmentType.Anarchy => RollFate(0.25f, PersonStatus.Dead),
        _ => PersonStatus.Available,
    };

    /// <summary>A country that votes has a date for its next election; the others have none.</summary>
    private void SyncElectionScheduleAfterGovernmentChange(GameMonth now)
    {
        var rules = GovernmentRules.Get(governmentType);
        var state = politicalSystemState;
        if (!rules.hasRegularElections)
        {
            state.snapElectionQueued = false;
            state.nextElectionAbsMonth = -1;
        }
        else if (state.nextElectionAbsMonth < 0)
        {
            // Only a country without a date gets one, a full term from now. A change from one
            // voting form to another keeps the date already set.
            state.nextElectionAbsMonth = now.AbsMonth + rules.electionTermMonths;
        }
    }

    /// <summary>A new regime starts with some credit, whatever the old one had left.</summary>
    private void ApplyPoliticalShockAfterRegimeChange()
    {
        var state = politicalSystemState;
        // Each line pulls its indicator towards a fixed level: 0.6 for legitimacy and elite
        // loyalty, 0.4 for support and opposition. Legitimacy of 0 becomes 0.18, 0.6 stays, and 1
        // falls to 0.88.
        state.legitimacy01 = Clamp01(0.7f * state.legitimacy01 + 0.18f);
        state.publicSupport01 = Clamp01(0.75f * state.publicSupport01 + 0.1f);
        state.eliteLoyalty01 = Clamp01(0.8f * state.eliteLoyalty01 + 0.12f);
        state.oppositionPower01 = Clamp01(0.8f * state.oppositionPower01 + 0.08f);
        // The form is already the new one here, so the extra shifts suit the regime that took
        // over. Forms without a case keep just the blend above.
        switch (governmentType)
        {
            case GovernmentType.Dictatorship or GovernmentType.Fascism:
                state.Shift(elite: 0.1f, support: -0.06f);
                break;
            case GovernmentType.Republic:
                state.Shift(support: 0.08f, opposition: -0.08f);
                break;
            case GovernmentType.Anarchy:
                state.Shift(legitimacy: -0.1f, elite: -0.12f, opposition: 0.15f);
                break;
        }
    }
}
