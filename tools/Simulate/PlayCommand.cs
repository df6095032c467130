using System.Globalization;
using System.Text.Json;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Trials;
using Kestrava.Ui.Menu;

namespace Kestrava.Simulate;

/// <summary>play: lets years pass without a window and tells how the world fares.</summary>
internal static class PlayCommand
{
    private const string Usage = "Usage: Simulate play [--period 2025|1990|1960] [--country 152] [--difficulty 0..3] [--years 10] [--seed 1] [--armies 1|0] [--json]";

    private static readonly JsonSerializerOptions _json = new() { WriteIndented = true, PropertyNamingPolicy = JsonNamingPolicy.CamelCase };

    public static int Run(string[] arguments)
    {
        var options = new Dictionary<string, int>
        {
            ["--period"] = 2025,
            ["--country"] = 152,
            ["--difficulty"] = 0,
            ["--years"] = 10,
            ["--seed"] = 1,
            ["--armies"] = 1,
        };
        var isJson = arguments.Contains("--json");
        if (!Options.Read([.. arguments.Where(argument => argument != "--json")], options)
            || !Enum.TryParse<PeriodType>($"Period{options["--period"]}", out var period))
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }

        return Quietly.Run("play", _ => Play(period, options, isJson));
    }

    private static void Play(PeriodType period, Dictionary<string, int> options, bool isJson)
    {
        var playthrough = Playthrough.Start(
            period, options["--country"], options["--seed"], (GameComplication)options["--difficulty"], hasStartArmies: options["--armies"] != 0);

        // Nobody comes back to this game, and each save takes as long as weeks of it.
        Preferences.SetInt(GlobalSettingWindow.AutoSaveString, 0);
        var years = new List<YearReport>();
        if (!isJson)
            Console.WriteLine(YearTable.Head);
        for (var year = 0; year < options["--years"]; year++)
        {
            years.Add(playthrough.PlayYear());
            if (!isJson)
                Console.WriteLine(YearTable.Line(years[^1]));
        }
        if (isJson)
            Console.WriteLine(JsonSerializer.Serialize(new { years, playthrough.Events, phases = GetPhases(playthrough.Phases) }, _json));
        else
            TellMore(playthrough);
    }

    private static void TellMore(Playthrough playthrough)
    {
        Console.WriteLine($"\n{playthrough.Events.Values.Sum()} random events");
        foreach (var (name, count) in playthrough.Events)
            Console.WriteLine($"{name,-32}{count,9}");
        TellPhases(playthrough.Phases);
    }

    private static IEnumerable<object> GetPhases(PhaseClock phases) =>
        phases.All.Select(phase => new
        {
            phase.Name,
            phase.Time.Count,
            TotalMs = phase.Time.Total.TotalMilliseconds,
            LongestMs = phase.Time.Longest.TotalMilliseconds,
        });

    public static void TellPhases(PhaseClock phases)
    {
        Console.WriteLine();
        Console.WriteLine($"{"phase",-32}{"times",9}{"total ms",11}{"mean ms",10}{"longest ms",12}");
        foreach (var (name, time) in phases.All)
        {
            Console.WriteLine(string.Create(
                CultureInfo.InvariantCulture,
                $"{name,-32}{time.Count,9}{time.Total.TotalMilliseconds,11:F0}{time.Average.TotalMilliseconds,10:F3}{time.Longest.TotalMilliseconds,12:F2}"));
        }
    }
}
