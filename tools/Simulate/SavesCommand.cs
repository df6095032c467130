using System.Diagnostics;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;
using Kestrava.Game.Tools;

namespace Kestrava.Simulate;

/// <summary>saves: looks whether a saved game is the same game, whatever happened before.</summary>
internal static class SavesCommand
{
    private const string Usage = "Usage: Simulate saves [--period 2025|1990|1960] [--country 152] [--seed 1] [--years 40]";

    private static readonly int[] _yearsToSaveAfter = [1, 10, 40];

    public static int Run(string[] arguments)
    {
        var options = new Dictionary<string, int> { ["--period"] = 0, ["--country"] = 152, ["--seed"] = 1, ["--years"] = 40 };
        if (!Options.Read(arguments, options))
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }
        return Quietly.Run("saves", errors =>
        {
            Console.WriteLine($"{"",22}{YearTable.Head}");
            foreach (var period in Enum.GetValues<PeriodType>())
            {
                if (options["--period"] == 0 || $"Period{options["--period"]}" == $"{period}")
                    Compare(period, options, errors);
            }
        });
    }

    /// <summary>Plays on after each save, then goes back to each and compares.</summary>
    private static void Compare(PeriodType period, Dictionary<string, int> options, List<string> errors)
    {
        var unbroken = Playthrough.Start(period, options["--country"], options["--seed"]);
        var reports = new Dictionary<int, YearReport>();
        for (var year = 1; year <= options["--years"] + 1; year++)
        {
            var report = unbroken.PlayYear();
            if (_yearsToSaveAfter.Contains(year - 1))
                reports[year - 1] = report;
            if (!_yearsToSaveAfter.Contains(year) || year > options["--years"])
                continue;
            Stir(unbroken);
            File.Move(Save(unbroken), FileAfter(year), overwrite: true);
        }
        foreach (var (years, report) in reports)
        {
            var name = $"{period} after {years}";
            Console.WriteLine($"{name,-22}{YearTable.Line(report)}");
            GameLoop.Reset();
            GoOn(name, FileAfter(years), options["--seed"], errors);
        }
    }

    private static void GoOn(string name, string file, int seed, List<string> errors)
    {
        var first = File.ReadAllText(file);
        var start = Stopwatch.GetTimestamp();
        if (AllServices.Container.Get<ISaveLoadService>().ReadFile(file, out var refusal) is not { } saved)
        {
            errors.Add($"{name}: {refusal}");
            return;
        }
        var loaded = Playthrough.GoOn(saved, seed);
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        var differences = JsonDifference.Find(first, File.ReadAllText(Save(loaded))).ToList();
        errors.AddRange(differences.Take(20).Select(difference => $"{name}: {difference}"));
        Console.WriteLine($"{"  loaded",-22}{YearTable.Line(loaded.PlayYear())}");
        Console.WriteLine($"  {first.Length / 1e6:F1} MB, loaded in {seconds:F1} s, {differences.Count} differences");
    }

    /// <summary>Half a year in which every country does something each month, so that there is something of everything to save.</summary>
    private static void Stir(Playthrough playthrough)
    {
        var trial = new DiplomacyTrial(playthrough.Player);
        for (var month = 0; month < 6; month++)
        {
            trial.ActAll();
            playthrough.PlayMonth();
        }
    }

    private static string FileAfter(int years) => Path.Combine(Folders.Persistent, $"after{years}.json");

    private static string Save(Playthrough playthrough)
    {
        var saves = AllServices.Container.Get<ISaveLoadService>();
        var result = saves.SaveAllData(playthrough.Player, autoSave: false, 1).GetAwaiter().GetResult();
        return result == SaveResult.Saved ? Path.Combine(Folders.Persistent, "Save", "SaveCountryData1.json") : throw new InvalidOperationException($"The game was not saved: {result}.");
    }
}
