using System.Globalization;
using Kestrava.Game.Startup;
using Kestrava.Trials;

namespace Kestrava.Simulate;

/// <summary>missions: plays missions of the campaign, once led by a simple rule and once by nobody.</summary>
internal static class MissionsCommand
{
    private const string Usage = "Usage: Simulate missions [<mission>] [--seed 1]   (without a name, all of them)";

    public static int Run(string[] arguments)
    {
        var names = arguments.TakeWhile(argument => !argument.StartsWith('-')).ToList();
        var options = new Dictionary<string, int> { ["--seed"] = 1 };
        if (!Options.Read([.. arguments.Skip(names.Count)], options))
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }
        return Quietly.Run("missions", errors =>
        {
            foreach (var mission in names.Count > 0 ? names : FindAll())
            {
                var led = Play(mission, options["--seed"], isLed: true, names.Count > 0);
                var idle = Play(mission, options["--seed"], isLed: false, names.Count > 0);
                Console.WriteLine($"{mission,-10} led: {led}, idle: {idle}");
                if (!led.StartsWith(nameof(MissionEnd.Won), StringComparison.Ordinal))
                    errors.Add($"The rule does not win {mission}.");
                if (!idle.StartsWith(nameof(MissionEnd.Lost), StringComparison.Ordinal))
                    errors.Add($"Nobody loses {mission} by doing nothing.");
            }
        });
    }

    private static IEnumerable<string> FindAll() => StaticDataService.LoadAll().ContinentsCampaignData
        .SelectMany(continent => continent.campaignDatas)
        .SelectMany(campaign => campaign.countryCompaignDatas)
        .SelectMany(country => country.missionData)
        .Select(mission => mission.missionId);

    private static string Play(string mission, int seed, bool isLed, bool isTold)
    {
        var trial = MissionTrial.Begin(mission, seed, isLed);
        var end = trial.Play(isTold ? Tell : null);
        return $"{end} after {trial.Months} months";
    }

    private static void Tell(MissionTrial trial)
    {
        var (player, economy) = (trial.Player, trial.Player.countryEconomy);
        Console.WriteLine(string.Create(
            CultureInfo.InvariantCulture,
            $"{trial.Months,4}: {player.provinces.Count} provinces, {player.occupiedProvinces.Entries.Count} held abroad, {player.army.GetAllArmyUnitsCount()} units, money {economy.Money.Value:F0}, power {economy.Power.Value:F0}, stability {economy.Stability.Value:F0}"));
    }
}
