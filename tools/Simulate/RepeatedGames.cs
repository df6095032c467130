using System.Diagnostics;
using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Saving;
using Kestrava.Trials;

namespace Kestrava.Simulate;

/// <summary>Goes on with one save again and again, each time in a process of its own, and looks whether the world ends the same.</summary>
internal static class RepeatedGames
{
    public const string GoOnOnce = "go-on-once";

    private const int ProcessesAtOnce = 3;
    private const int DifferencesToTell = 10;

    private static readonly string[] _looks = [".id: ", ".name: ", ".idImage: "];

    public static void Try(Dictionary<string, int> options, List<string> errors)
    {
        var game = Playthrough.Start(Enum.Parse<PeriodType>($"Period{options["--period"]}"), options["--country"], options["--seed"]);
        for (var year = 0; year < options["--after"]; year++)
            game.PlayYear();
        // Whoever is in debt is offered a break every other month, and the game is saved before each.
        game.Player.countryEconomy.Money.Value = -4000;
        var start = SavesCommand.Save(game);
        var ends = new string[options["--count"]];
        var last = -1;
        var players = Enumerable.Range(0, ProcessesAtOnce).Select(_ => new Thread(PlayInTurn)).ToList();
        players.ForEach(player => player.Start());
        players.ForEach(player => player.Join());

        for (var number = 1; number < ends.Length; number++)
        {
            var differences = JsonDifference.Find(ends[0], ends[number]).Where(IsOfRules).ToList();
            if (differences.Count > 0)
                errors.Add($"Repeat {number + 1} ends otherwise than the first: {differences.Count} differences.");
            errors.AddRange(differences.Take(DifferencesToTell).Select(difference => $"{number + 1}: {difference}"));
        }
        Console.WriteLine($"{ends.Length} repeats of {options["--years"]} years");

        void PlayInTurn()
        {
            while (Interlocked.Increment(ref last) is var number && number < ends.Length)
                ends[number] = PlayElsewhere([start, $"{options["--years"]}", $"{options["--seed"]}"], isBusy: number % 2 == 1);
        }
    }

    /// <summary>The game that is repeated. It leaves its end in its folder.</summary>
    public static int Play(string folder, string save, string years, string seed)
    {
        Folders.UsePersistent(folder);
        Log.ToConsole = false;
        var game = Playthrough.GoOn(PlainJson.Read<MapData>(File.ReadAllBytes(save)), int.Parse(seed, CultureInfo.InvariantCulture));
        for (var year = 0; year < int.Parse(years, CultureInfo.InvariantCulture); year++)
            game.PlayYear();
        Console.WriteLine(SavesCommand.Save(game));
        return 0;
    }

    /// <param name="isBusy">The game shares one core with all others that are busy.</param>
    private static string PlayElsewhere(string[] arguments, bool isBusy)
    {
        var folder = Directory.CreateTempSubdirectory("kestrava-repeat-").FullName;
        var program = Path.Combine(AppContext.BaseDirectory, "Kestrava.Simulate");
        using var process = Process.Start(new ProcessStartInfo(program, ["saves", GoOnOnce, folder, .. arguments]) { RedirectStandardOutput = true })!;
        if (isBusy && (OperatingSystem.IsLinux() || OperatingSystem.IsWindows()))
            process.ProcessorAffinity = 1;
        var end = process.StandardOutput.ReadToEnd().Trim();
        process.WaitForExit();
        var content = File.ReadAllText(end);
        Directory.Delete(folder, recursive: true);
        return content;
    }

    /// <summary>Names and faces are drawn for the eye alone.</summary>
    private static bool IsOfRules(string difference) => !_looks.Any(difference.Contains);
}
