/*
 * Checks that each diplomatic action and message has a config, and that costs and rewards stand
 * where rules read them. Check looks for missing configs, compares the leading costs with
 * _entries, then sends the run of enum values from QuestWar to QuestWinBattles through CheckTask.
 * There the same resource list is read as rewards, and what it must hold depends on where the task
 * stands in the enum.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tools;

/// <summary>The costs and rewards of actions stand where the rules read them, by their place in the list.</summary>
internal static class DiplomacyRules
{
    private static readonly Dictionary<DiplomacyActionType, ResourceType[]> _entries = new()
    {
        [DiplomacyActionType.NoSatelitisation] = [ResourceType.Power, ResourceType.Stability],
        [DiplomacyActionType.NoSatelitisationByForce] = [ResourceType.Power, ResourceType.Stability],
        [DiplomacyActionType.Respect] = [ResourceType.Power],
        [DiplomacyActionType.Deference] = [ResourceType.Power],
        [DiplomacyActionType.IssueProtest] = [ResourceType.Power],
        [DiplomacyActionType.DiplomaticInsult] = [ResourceType.Power],
    };

    private static readonly ResourceType[] _payable =
    [
        ResourceType.Money, ResourceType.Recruit, ResourceType.Stability,
        ResourceType.Power, ResourceType.Gold, ResourceType.DiplomaticInfluence,
    ];

    public static void Check(StaticDataService data, DataReport report)
    {
        report.RequireAll<DiplomacyActionType>("diplomacy.json", action => data.GetDiplomacyActionConfig(action) is not null);
        report.RequireAll<MessegeType>("messeges.json", type => data.GetMessegeConfig(type) is not null);
        foreach (var (action, expected) in _entries)
        {
            var costs = data.GetDiplomacyActionConfig(action)?.actionCostResourceListNormal ?? [];
            // Only the leading costs are compared, so more may follow: Power, Stability, Money
            // passes for NoSatelitisation, but Stability, Power does not. A missing config counts
            // as an empty list and fails.
            report.Require(
                costs.Take(expected.Length).Select(cost => cost.resourceType).SequenceEqual(expected),
                $"diplomacy.json: {action} must cost, in this order, {string.Join(" and ", expected)}.");
        }
        // The bounds are enum values, so a value inserted between them becomes a task and is
        // checked as one.
        for (var task = DiplomacyActionType.QuestWar; task <= DiplomacyActionType.QuestWinBattles; task++)
            CheckTask(data.GetDiplomacyActionConfig(task)!, report);
    }

    private static void CheckTask(DiplomacyActionConfig task, DataReport report)
    {
        var rewards = task.actionCostResourceListNormal;
        // Tasks up to and including QuestSovrath pay two rewards, later ones one; reordering the
        // enum changes what is asked here.
        var expected = task.diplomacyActionType <= DiplomacyActionType.QuestSovrath ? 2 : 1;
        report.Require(rewards.Count == expected, $"diplomacy.json: {task.diplomacyActionType} must pay {expected} rewards.");
        report.Require(
            rewards.TrueForAll(reward => _payable.Contains(reward.resourceType) && reward.currentValue >= 1),
            $"diplomacy.json: {task.diplomacyActionType} pays what cannot be paid.");
        // The count is tested before the second reward is read. A value of 19 is reported, 20
        // passes.
        if (task.diplomacyActionType <= DiplomacyActionType.QuestAllay)
            report.Require(
                rewards.Count > 1 && rewards[1].currentValue >= 20,
                $"diplomacy.json: the second reward of {task.diplomacyActionType} is drawn from 20 upwards.");
    }
}
