/*
 * Carries out the ways in which a head of state is replaced: a vacancy, a death, an election or a
 * removal from within. Each picks a fate for the outgoing leader and a mode for choosing the
 * successor, passes both to ReplaceHeadOfState and then shifts the political indicators.
 * ReplaceHeadOfState installs the new leader, restarts the count of their rule and notes the
 * month, which blocks a regime change in that same month. It also fills the leader part of the
 * monthly result, as it does for a regime change.
 */
using Kestrava.Engine;
using Kestrava.Game.Core;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Country;

/// <summary>How a head of state goes, and what the country makes of it.</summary>
public sealed partial class Government
{
    /// <summary>
    /// Nobody leaves office here, so the status is just the default.
    /// </summary>
    private void FillVacancy(in PoliticalMonthlyContext context)
    {
        ReplaceHeadOfState(context, PersonStatus.Default, LeaderReplacementMode.EmergencyVacancy);
        politicalSystemState.Shift(legitimacy: -0.05f, elite: -0.02f);
    }

    private void ReplaceDeadLeader(in PoliticalMonthlyContext context, GovernmentRuleSet rules)
    {
        // Only an hereditary form looks for a successor by Succession, and there the elite closes
        // ranks. Elsewhere legitimacy drops more, but support rises and the opposition weakens.
        if (rules.hereditarySuccession)
        {
            ReplaceHeadOfState(context, PersonStatus.Dead, LeaderReplacementMode.Succession);
            politicalSystemState.Shift(legitimacy: -0.02f, elite: 0.05f, opposition: 0.02f);
        }
        else
        {
            ReplaceHeadOfState(context, PersonStatus.Dead, LeaderReplacementMode.Internal);
            politicalSystemState.Shift(legitimacy: -0.04f, support: 0.03f, opposition: -0.04f);
        }
    }

    private void ResolveElection(in PoliticalMonthlyContext context, GovernmentRuleSet rules)
    {
        var state = politicalSystemState;
        // Settled before the vote is decided, so both outcomes start a new term. A snap election
        // thus also moves the regular date to a full term from now.
        state.snapElectionQueued = false;
        state.nextElectionAbsMonth = context.Date.AbsMonth + rules.electionTermMonths;
        state.lastElectionAbsMonth = context.Date.AbsMonth;
        if (Dice.Rules.Chance(GetReelectionChance(context)))
        {
            // A leader who wins stays without ReplaceHeadOfState, so their tenure runs on and the
            // month still has room for a regime change.
            state.Shift(legitimacy: 0.04f, opposition: 0.03f);
            return;
        }
        ReplaceHeadOfState(context, PersonStatus.Available, LeaderReplacementMode.Election);
        state.Shift(legitimacy: 0.1f, support: 0.06f, opposition: -0.12f);
    }

    private float GetReelectionChance(in PoliticalMonthlyContext context)
    {
        var state = politicalSystemState;
        // With every share at 0.5 and no positive leanings this is 0.35 + 0.1 + 0.125 - 0.09 -
        // 0.075 - 0.1 = 0.31. Negative leanings are cut off at 0 and do not lower the chance.
        return Clamp01(0.35f
            + 0.2f * state.legitimacy01
            + 0.25f * state.publicSupport01
            + 0.05f * Math.Max(0, leaderTraits.popularityFocus)
            + 0.05f * Math.Max(0, leaderTraits.pragmatism)
            - 0.18f * context.economyStress01
            - 0.15f * context.warWeariness01
            - 0.2f * state.oppositionPower01);
    }

    private void ReplaceFromWithin(in PoliticalMonthlyContext context)
    {
        // The form that is in force decides the fate, as it does not change here. Under the four
        // harsh forms the old leader is imprisoned with a chance of 0.45, otherwise left
        // available.
        var fate = governmentType switch
        {
            GovernmentType.Kommunism or GovernmentType.Theocracy or GovernmentType.Dictatorship or GovernmentType.Fascism =>
                RollFate(0.45f, PersonStatus.Imprisoned),
            GovernmentType.Anarchy => RollFate(0.2f, PersonStatus.Dead),
            _ => PersonStatus.Available,
        };
        ReplaceHeadOfState(context, fate, LeaderReplacementMode.Internal);
        politicalSystemState.Shift(legitimacy: -0.06f, elite: 0.06f, opposition: 0.04f);
    }

    private static PersonStatus RollFate(float chance, PersonStatus fate) => Dice.Rules.Chance(chance) ? fate : PersonStatus.Available;

    private void ReplaceHeadOfState(in PoliticalMonthlyContext context, PersonStatus outgoingStatus, LeaderReplacementMode mode)
    {
        // Has to be kept before SetNewMinister fills the post, or the comparison below would
        // compare the new leader with themselves.
        var outgoing = headOfState.minister;
        SetNewMinister(MinistryType.HeadOfState, SelectReplacementCandidate(mode));
        // Done even if the same person is chosen again, so their rule counts anew and the month is
        // taken.
        politicalSystemState.StartRule(context.Date);
        politicalSystemState.lastTransitionAbsMonth = context.Date.AbsMonth;

        var incoming = headOfState.minister!;
        // The same person again is not reported as a change of leader. After a vacancy the
        // outgoing id is null and never equals the new one, so filling the post does count.
        if (outgoing?.id == incoming.id)
            return;
        _lastPoliticalTickResult.hasLeaderChange = true;
        _lastPoliticalTickResult.previousLeaderStatus = outgoingStatus;
        _lastPoliticalTickResult.currentLeaderName = incoming.name;
    }
}
