/*
 * Simulates a series of battles between two computer sides and prints statistics on them. Run
 * checks the options, Fight plays the battles one after another, and Tell turns the collected
 * reports into lines of text through Spread, Share and Write. Each report travels with the index
 * of the side that began, because a report numbers its winner by order of play and not by army.
 */
using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Startup;
using Kestrava.Trials;
using Kestrava.Ui.Hud;

namespace Kestrava.Simulate;

/// <summary>tactics: lets computers fight on the battle board without a window and tells how long it takes and who wins.</summary>
internal static class TacticsCommand
{
    private const string Usage =
        "Usage: Simulate tactics [--count 1000] [--units 11] [--enemies 11] [--year 1990] [--seed 1] [--board 0] [--naive]";

    public static int Run(string[] arguments)
    {
        // Zero enemies means that the second side gets the whole army.
        var options = new Dictionary<string, int>
        {
            ["--count"] = 1000,
            ["--units"] = 11,
            ["--enemies"] = 0,
            ["--year"] = 1990,
            ["--seed"] = 1,
            ["--board"] = 0,
        };
        var isNaive = arguments.Contains("--naive");
        // The flag has no number, so it is taken out before the options are read as numbers. At
        // least one battle is required because the averages and Spread fail on an empty list.
        if (!Options.Read([.. arguments.Where(argument => argument != "--naive")], options) || options["--count"] < 1 || options["--units"] < 1)
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }

        return Quietly.Run("tactics", errors =>
        {
            var battles = Fight(options, isNaive);
            Tell(battles, isNaive);
            // Checked after Tell, so the figures are printed even when a battle has no winner.
            if (battles.Exists(battle => battle.Report.Winner is null))
                errors.Add("A battle has no end.");
        });
    }

    /// <summary>Both sides have the same army, or the second one fewer units of it. They take turns in beginning.</summary>
    private static List<(BattleReport Report, int First)> Fight(Dictionary<string, int> options, bool isNaive)
    {
        var data = StaticDataService.LoadAll();
        TrialBattle.Hurry(data.BattleConfig);
        // Seeded once for the whole run, not for each battle.
        Dice.Seed(options["--seed"]);
        var battles = new List<(BattleReport, int)>();
        for (var i = 0; i < options["--count"]; i++)
        {
            var army = TrialBattle.DrawArmy(data.AllStaticArmyDictionary.Values, options["--year"], options["--units"]);
            // The cap keeps the range inside the list: 20 enemies against an army of 11 gives all
            // 11.
            var enemies = options["--enemies"] > 0 ? army[..Math.Min(options["--enemies"], army.Count)] : army;
            Contender[] sides = [new(army), new(enemies, isNaive)];
            // With i = 1, sides[1] begins and 1 is stored; a Winner of 1 then means the second to
            // play, sides[0].
            battles.Add((TrialBattle.Fight(data.BattleConfig, sides[i % 2], sides[1 - i % 2], options["--board"]), i % 2));
        }
        return battles;
    }

    private static void Tell(List<(BattleReport Report, int First)> battles, bool isNaive)
    {
        var reports = battles.ConvertAll(battle => battle.Report);
        Write("battles", $"{reports.Count}, {reports.Count(report => report.Winner is null)} of them without an end");
        Write("rounds", $"{Spread(reports, report => report.Rounds)}");
        Write("losses", $"{reports.Average(report => report.Losses[0]):P0} of the side that begins, {reports.Average(report => report.Losses[1]):P0} of the other");
        Write("the side that begins wins", $"{Share(reports, report => report.Winner == 0):P1}");
        // Winner equals First exactly when sides[0] wins, whoever began. A battle without a winner
        // counts as not won.
        Write(isNaive ? "the computer beats the naive one in" : "the first army wins", $"{Share(battles, battle => battle.Report.Winner == battle.First):P1}");
        // Weighted by steps: 10 ms in 10 steps and 90 ms in 30 give 2.5 ms, not 2.
        Write("a step takes", $"{reports.Sum(report => report.Time.TotalMilliseconds) / reports.Sum(report => report.Steps):F3} ms");
        Write("the longest step of a battle, in ms", $"{Spread(reports, report => Math.Round(report.LongestStep.TotalMilliseconds, 2))}");
    }

    private static string Spread(List<BattleReport> reports, Func<BattleReport, double> get)
    {
        // The positions below rely on ascending order; 1000 values are read at 500, 950 and 999.
        var values = reports.Select(get).Order().ToList();
        return string.Create(CultureInfo.InvariantCulture, $"half up to {values[values.Count / 2]}, 95 % up to {values[values.Count * 95 / 100]}, all up to {values[^1]}");
    }

    private static double Share<T>(List<T> all, Func<T, bool> counts) => (double)all.Count(counts) / all.Count;

    /// <summary>
    /// Taking a FormattableString delays the formatting, so numbers don't follow the machine's
    /// culture. Names must stay under 36 characters to keep a gap before the value.
    /// </summary>
    private static void Write(string name, FormattableString value) =>
        Console.WriteLine($"{name,-36}{value.ToString(CultureInfo.InvariantCulture)}");
}
