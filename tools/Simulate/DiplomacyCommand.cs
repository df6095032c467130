using Kestrava.Game.Core;
using Kestrava.Trials;

namespace Kestrava.Simulate;

/// <summary>diplomacy: lets countries do anything to each other, and looks each month whether the world fits together.</summary>
internal static class DiplomacyCommand
{
    private const string Usage = "Usage: Simulate diplomacy [--period 2025|1990|1960] [--country 152] [--years 20] [--seed 1]";

    public static int Run(string[] arguments)
    {
        var options = new Dictionary<string, int> { ["--period"] = 2025, ["--country"] = 152, ["--years"] = 20, ["--seed"] = 1 };
        if (!Options.Read(arguments, options) || !Enum.TryParse<PeriodType>($"Period{options["--period"]}", out var period))
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }
        return Quietly.Run("diplomacy", errors =>
        {
            var playthrough = Playthrough.Start(period, options["--country"], options["--seed"]);
            // The first days bring the treaties and wars of the time.
            playthrough.PlayMonth();
            var trial = new DiplomacyTrial(playthrough.Player);
            var months = 12 * options["--years"];
            for (var month = 0; month < months && errors.Count == 0; month++)
            {
                trial.ActAll();
                playthrough.PlayMonth();
                errors.AddRange(trial.FindFaults().Select(fault => $"Month {month + 1}: {fault}"));
            }
            foreach (var (name, count) in trial.Tried.OrderBy(act => act.Key))
                Console.WriteLine($"{name,-16}{count,8}");
            var player = playthrough.Player;
            Console.WriteLine($"{player.Services.Countries.CountryAIList.Count + 1} countries left, {player.Services.Countries.CountryAIList.Count(country => country.IsWar)} of them at war");
            PlayCommand.TellPhases(playthrough.Phases);
        });
    }
}
