/*
 * Checks the difficulty records against the order of GameComplication and against the ranges that
 * rules can work with. Check walks the list by place and hands each record to CheckPersonality,
 * for the character of the computer countries, and to CheckNumbers, which finds the figures by
 * reflection and picks its tests by field name. Findings go into the report passed along.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tools;

/// <summary>Saves name a difficulty by its place in the list; what rules divide by must not be zero.</summary>
internal static class DifficultyRules
{
    private const int HighestPower = 100;

    public static void Check(StaticDataService data, DataReport report)
    {
        var difficulties = data.GameComplicationDatas;
        report.Count("difficulties", difficulties.Count);
        report.Require(
            difficulties.Count == Enum.GetValues<GameComplication>().Length,
            "difficulty.json: there must be one record for each difficulty.");
        for (var place = 0; place < difficulties.Count; place++)
        {
            var difficulty = difficulties[place];
            var name = $"difficulty.json, {difficulty.gameComplication}";
            // The enum's numeric value is the index: the value 2 must be the third record, and two
            // swapped records give two findings.
            report.Require((int)difficulty.gameComplication == place, $"{name} stands at place {place}.");
            CheckPersonality(difficulty.ai, name, report);
            CheckNumbers(difficulty, name, report);
        }
    }

    private static void CheckPersonality(AISettingsData ai, string name, DataReport report)
    {
        report.Require(ai.intelligence is >= 0 and <= 2, $"{name}: intelligence must lie between 0 and 2.");
        report.Require(
            new[] { ai.worldAggression, ai.diplomacyFriendliness, ai.chaos, ai.warThreshold }.All(value => value is >= 0 and <= 1),
            $"{name}: the personality of the computer countries must lie between 0 and 1.");
    }

    private static void CheckNumbers(GameComplicationData difficulty, string name, DataReport report)
    {
        // Reflection picks up a new public int or float field without a change here. Enums,
        // strings and nested records such as ai are not primitive and are left out.
        foreach (var field in typeof(GameComplicationData).GetFields().Where(field => field.FieldType.IsPrimitive))
        {
            var value = Convert.ToSingle(field.GetValue(difficulty), null);
            report.Require(value >= 0, $"{name}: {field.Name} is negative.");
            // The suffix selects the fields, so renaming one away from it drops its test for zero,
            // whereas nameof follows a rename.
            if (field.Name.EndsWith("PerProvinceCoef", StringComparison.Ordinal)
                || field.Name is nameof(difficulty.occupationPeriod) or nameof(difficulty.rebelActionShance))
                report.Require(value > 0, $"{name}: {field.Name} must not be 0.");
            if (field.Name.EndsWith("DipPointCost", StringComparison.Ordinal))
                report.Require(value <= HighestPower, $"{name}: {field.Name} is more power than a country can have.");
        }
    }
}
