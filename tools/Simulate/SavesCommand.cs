using System.Diagnostics;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;
using Kestrava.Trials;

namespace Kestrava.Simulate;

/// <summary>saves: looks whether a saved game is the same game, and whether any file can do harm.</summary>
internal static class SavesCommand
{
    private const string Usage = """
        Usage: Simulate saves [--period 2025|1990|1960] [--country 152] [--seed 1] [--years 40]
               Simulate saves damaged [--seed 1] [--count 1000]
               Simulate saves killed [--seed 1] [--count 200]
               Simulate saves bought [--seed 1] [--count 25]
               Simulate saves repeated [--period 2025|1990|1960] [--country 152] [--seed 1] [--after 1] [--years 2] [--count 50]
        """;

    private const double LargestDrift = 0.1;

    // One treaty or one war more or less moves much of it.
    private const double LargestDriftOfMoney = 0.25;

    private const double MostSecondsForYear = 60;
    private const float SecondsToLeaveMap = 1;

    private static readonly int[] _yearsToSaveAfter = [1, 10, 40];

    public static int Run(string[] arguments) => arguments switch
    {
        ["damaged", .. var rest] => Run(rest, new() { ["--seed"] = 1, ["--count"] = 1000 }, PlayDamaged),
        ["killed", .. var rest] => Run(rest, new() { ["--seed"] = 1, ["--count"] = 200 }, KilledSaves.Try),
        ["bought", .. var rest] => Run(rest, new() { ["--seed"] = 1, ["--count"] = 25 }, KilledPurchases.Try),
        [KilledPurchases.BuyForEver, var folder] => KilledPurchases.Buy(folder),
        ["repeated", .. var rest] => Run(rest, new() { ["--period"] = 2025, ["--country"] = 152, ["--seed"] = 1, ["--after"] = 1, ["--years"] = 2, ["--count"] = 50 }, RepeatedGames.Try),
        [RepeatedGames.GoOnOnce, var folder, var save, var years, var seed] => RepeatedGames.Play(folder, save, years, seed),
        [KilledSaves.SaveForEver, var folder] => KilledSaves.Save(folder),
        _ => Run(arguments, new() { ["--period"] = 0, ["--country"] = 152, ["--seed"] = 1, ["--years"] = 40 }, CompareAll),
    };

    private static int Run(string[] arguments, Dictionary<string, int> options, Action<Dictionary<string, int>, List<string>> trial)
    {
        if (Options.Read(arguments, options))
            return Quietly.Run("saves", errors => trial(options, errors));
        Console.Error.WriteLine(Usage);
        return 2;
    }

    private static void CompareAll(Dictionary<string, int> options, List<string> errors)
    {
        Console.WriteLine($"{"",22}{YearTable.Head}");
        foreach (var period in Enum.GetValues<PeriodType>())
        {
            if (options["--period"] == 0 || $"Period{options["--period"]}" == $"{period}")
                Compare(period, options, errors);
        }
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
            AwaitFallen(unbroken);
            File.Move(Save(unbroken), FileAfter(year));
        }
        foreach (var (years, report) in reports)
        {
            var name = $"{period} after {years}";
            Console.WriteLine($"{name,-22}{YearTable.Line(report)}");
            GameLoop.Reset();
            GoOn(name, FileAfter(years), options["--seed"], report, errors);
            File.Delete(FileAfter(years));
        }
    }

    private static void GoOn(string name, string file, int seed, YearReport unbroken, List<string> errors)
    {
        var start = Stopwatch.GetTimestamp();
        var loaded = Playthrough.GoOn(Read(file, out var refusal) ?? throw new InvalidOperationException($"{name}: {refusal}"), seed);
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        var first = File.ReadAllText(file);
        // Of an ultimatum the player is told again, and the wallet has gone on with the unbroken game.
        var differences = JsonDifference.Find(first, File.ReadAllText(Save(loaded)))
            .Where(difference => !difference.Contains(".isPlayerNotified:") && !difference.StartsWith(".spentGold:", StringComparison.Ordinal))
            .ToList();
        errors.AddRange(differences.Take(20).Select(difference => $"{name}: {difference}"));
        var report = loaded.PlayYear();
        errors.AddRange(FindDrift(unbroken, report).Select(drift => $"{name}: a year later {drift}"));
        Console.WriteLine($"{"  loaded",-22}{YearTable.Line(report)}");
        Console.WriteLine($"  {first.Length / 1e6:F1} MB, loaded in {seconds:F1} s, {differences.Count} differences");
    }

    /// <summary>The sums of the world that are further apart than chance takes them.</summary>
    private static IEnumerable<string> FindDrift(YearReport one, YearReport other) =>
        from sum in new (string Name, double One, double Other)[]
        {
            ("countries", one.Countries, other.Countries),
            ("provinces", one.Provinces, other.Provinces),
            ("money", one.Money.Sum, other.Money.Sum),
            ("product", one.Product.Sum, other.Product.Sum),
            ("population", one.Population.Sum, other.Population.Sum),
            ("buildings", one.Buildings.Sum, other.Buildings.Sum),
            ("technologies", one.Technologies.Sum, other.Technologies.Sum),
            ("units", one.Units, other.Units),
        }
        where Math.Abs(sum.One - sum.Other) > (sum.Name == "money" ? LargestDriftOfMoney : LargestDrift) * sum.One
        select $"{sum.Name}: {sum.One}, after loading {sum.Other}";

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

    /// <summary>A movement ends when its last army has left the map, a moment after its fall. Loading ends it at once.</summary>
    private static void AwaitFallen(Playthrough playthrough)
    {
        playthrough.Player.Services.Time.OnPause(true);
        GameLoop.StepUntil(() => false, SecondsToLeaveMap);
    }

    /// <summary>Tries to play damaged files. Each must be refused with a message, or give a game that runs a year and can then be saved.</summary>
    private static void PlayDamaged(Dictionary<string, int> options, List<string> errors)
    {
        var game = Playthrough.Start(PeriodType.Period1960, 152, options["--seed"]);
        game.PlayYear();
        Stir(game);
        var file = Save(game);
        var damage = new Damage(File.ReadAllText(file), new RandomSource(options["--seed"]));
        var (refused, played) = (0, 0);
        for (var number = 1; number <= options["--count"]; number++)
        {
            var (kind, content) = damage.Next();
            File.WriteAllBytes(file, content);
            var errorsBefore = errors.Count;
            if (Read(file, out var refusal) is { } saved)
            {
                GameLoop.Reset();
                Guarded.Run(() => PlayOn(saved, number));
                played++;
            }
            else
            {
                refused++;
                if (refusal.Length == 0)
                    errors.Add("It is refused without a word.");
            }
            if (errors.Count > errorsBefore)
                Console.WriteLine($"{number}: {kind}: {errors[errorsBefore]}");
            if (!File.Exists(file))
                errors.Add($"{number}: the file is gone.");
        }
        Console.WriteLine($"{refused} refused, {played} played for a year");
    }

    private static void PlayOn(MapData saved, int seed)
    {
        var start = Stopwatch.GetTimestamp();
        var game = Playthrough.GoOn(saved, seed);
        game.PlayYear();
        if (Read(Save(game), out _) is null)
            throw new InvalidOperationException("The game was saved so that it cannot be played.");
        if (Stopwatch.GetElapsedTime(start) is { TotalSeconds: > MostSecondsForYear } time)
            throw new InvalidOperationException($"The year took {time.TotalSeconds:F0} seconds.");
    }

    private static string FileAfter(int years) => Path.Combine(Folders.Persistent, $"after{years}.json");

    private static MapData? Read(string file, out string refusal) => AllServices.Container.Get<ISaveLoadService>().ReadFile(file, out refusal);

    public static string Save(Playthrough playthrough)
    {
        var saves = AllServices.Container.Get<ISaveLoadService>();
        var result = saves.SaveAllData(playthrough.Player, autoSave: false, 1).GetAwaiter().GetResult();
        return result == SaveResult.Saved ? saves.LoadGame()[0].path : throw new InvalidOperationException($"The game was not saved: {result}.");
    }
}
