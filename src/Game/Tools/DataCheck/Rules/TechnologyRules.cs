/*
 * Checks the technology tree for missing prerequisites, loops, gaps in numbering and units that
 * nothing unlocks. Check builds byId, the index that the prerequisite tests share, then looks at
 * each technology through CheckTechnology and LeadsBack. After that it tests the numbers of each
 * branch, the starting lists and, from the side of the units, whether some technology unlocks
 * them.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tools;

/// <summary>The tree hangs together: it can be climbed, it is numbered as rules expect, and it unlocks every unit.</summary>
internal static class TechnologyRules
{
    // Rules name these by their number.
    private static readonly int[] _fixedIds =
        [10000, 10200, 10800, 11400, 12101, 12102, 12103, 20000, 20200, 20800, 22101, 22102, 22103];

    public static void Check(StaticDataService data, DataReport report)
    {
        var tree = data.TechTreeConfigList;
        // ToDictionary throws on a repeated key, so only the first technology of each number
        // enters the index. RequireUnique looks at the whole tree and reports the repeats.
        var byId = tree.DistinctBy(technology => technology.techId).ToDictionary(technology => technology.techId);
        report.RequireUnique("technologies", tree.Select(technology => technology.techId));
        report.Count("technologies", tree.Count);
        foreach (var id in _fixedIds)
            report.Require(byId.ContainsKey(id), $"There is no technology {id}.");
        report.RequireAll<TechType>(
            "technologies of the branch",
            branch => branch == TechType.None || tree.Any(technology => technology.techType == branch));
        foreach (var technology in tree)
            CheckTechnology(data, technology, byId, report);
        // Each doctrine has its own run of numbers within a branch. Grouped by branch alone, runs
        // such as 101, 102 and 201, 202 would look like one run with a gap.
        var branches = tree
            .Where(technology => technology.techType != TechType.None)
            .GroupBy(technology => (technology.techType, technology.doctrine));
        // The numbers are sorted first, so the order of records in the tree does not matter.
        foreach (var branch in branches)
            CheckNumbers(branch.Key.ToString(), [.. branch.Select(technology => technology.techId).Order()], report);
        CheckStart(data, report);
        CheckUnitsAreUnlocked(data, report);
    }

    private static void CheckTechnology(StaticDataService data, TechConfig technology, Dictionary<int, TechConfig> byId, DataReport report)
    {
        var name = $"Technology {technology.techId}";
        // A prerequisite of another doctrine is as much out of reach as one that does not exist,
        // so both give the same finding.
        foreach (var id in technology.connectedTechSkills)
            report.Require(
                byId.TryGetValue(id, out var before) && before.doctrine == technology.doctrine,
                $"{name} asks for {id}, which its countries cannot have.");
        report.Require(!LeadsBack(technology, byId), $"{name} can never be researched: it waits for itself.");
        if (technology.UnlocksUnit)
        {
            var unit = data.GetUnitConfigByType(technology.unlockArmyUnit);
            report.Require(
                unit is not null
                    && unit.doctrine == technology.doctrine
                    && unit.armyUnitType == technology.unlockUnitType
                    && unit.unitPeriod == technology.unitPeriod,
                $"{name} unlocks {technology.unlockArmyUnit}, but describes it wrongly.");
        }
        // A cost of 0 is allowed here, a duration of 0 days is not.
        if (technology.useSetResearchConditions)
            report.Require(technology.researchPeriodDays > 0 && technology.moneyCost >= 0, $"{name} sets its own conditions, but has no days.");
    }

    /// <summary>
    /// Follows the prerequisites from the technology and returns true when they reach it again. If
    /// 1 asks for 2, 2 for 3 and 3 for 1, the stack yields 2, 3, 1, and 1 is the start. A
    /// technology that merely leads into a loop of others gets false; the loop is reported at its
    /// own members.
    /// </summary>
    private static bool LeadsBack(TechConfig technology, Dictionary<int, TechConfig> byId)
    {
        var seen = new HashSet<int>();
        var open = new Stack<int>(technology.connectedTechSkills);
        while (open.TryPop(out var id))
        {
            if (id == technology.techId)
                return true;
            // Without seen, a loop that does not contain the start would keep the walk going
            // forever. Unknown numbers end their path here, since CheckTechnology reports them
            // where they are asked for.
            if (seen.Add(id) && byId.TryGetValue(id, out var before))
                before.connectedTechSkills.ForEach(open.Push);
        }
        return false;
    }

    /// <summary>Events find the next technology of a branch by adding one to the highest number that is known.</summary>
    private static void CheckNumbers(string branch, int[] ids, DataReport report)
    {
        // Starting at 1 lets a branch with a single technology pass. The numbers 10, 11, 13 give
        // one finding, for 13, and a repeated number fails as well.
        for (var place = 1; place < ids.Length; place++)
            report.Require(ids[place] == ids[place - 1] + 1, $"Technologies of {branch}: {ids[place]} does not follow on {ids[place - 1]}.");
    }

    private static void CheckStart(StaticDataService data, DataReport report)
    {
        var lists = new[]
        {
            data.LandArmyTechLevelConfigList, data.AviationTechLevelConfigList, data.FleetTechLevelConfigList,
            data.NuclearTacticList, data.NuclearIntercontinentalList,
        };
        report.Require(lists.All(list => list.Count > 0), "startTechnologies.json: each list needs an entry.");
    }

    private static void CheckUnitsAreUnlocked(StaticDataService data, DataReport report)
    {
        // Several technologies may unlock the same unit; the set only answers whether at least one
        // does.
        var unlocked = data.TechTreeConfigList.Where(technology => technology.UnlocksUnit).Select(technology => technology.unlockArmyUnit).ToHashSet();
        foreach (var unit in data.AllStaticArmyDictionary.Values.Where(unit => unit.armyBaseUnit.needToUnlockTech))
            report.Require(unlocked.Contains(unit.armyUnit), $"No technology unlocks the unit {unit.armyUnit}.");
    }
}
