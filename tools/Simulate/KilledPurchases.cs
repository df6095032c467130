using System.Diagnostics;
using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;
using Kestrava.Game.Store;
using Kestrava.Trials;
using Kestrava.Ui;

namespace Kestrava.Simulate;

/// <summary>Kills a game while it buys units for gold, and counts at the next start: what is missing in gold must be there in units.</summary>
internal static class KilledPurchases
{
    public const string BuyForEver = "buy-for-ever";

    private const int Gold = 1_000_000;
    private const int LongestLife = 3_000;

    public static void Try(Dictionary<string, int> options, List<string> errors)
    {
        var dice = new RandomSource(options["--seed"]);
        var (home, bought) = (Folders.Persistent, 0);
        for (var number = 1; number <= options["--count"]; number++)
        {
            var folder = Path.Combine(home, $"{number}");
            var unitsBefore = BuyAndDie(folder, dice.Range(1, LongestLife));
            Folders.UsePersistent(folder);
            GameLoop.Reset();
            GameScenes.Begin();
            var paid = Gold - AllServices.Container.Get<IGameData>().Gold;
            var saves = AllServices.Container.Get<ISaveLoadService>();
            var units = saves.LoadGame() is [var save] ? CountUnits(saves.ReadFile(save.path, out _)!) - unitsBefore : 0;
            var worth = units / UnitPack.HeavyTanks.Count * UnitPack.HeavyTanks.Price;
            if (worth != paid)
                errors.Add($"{number}: {paid} gold was paid, and units worth {worth} are there.");
            bought += units;
        }
        Folders.UsePersistent(home);
        Console.WriteLine($"Killed {options["--count"]} times; {bought} units had been bought and saved");
    }

    /// <summary>The game that is to be killed. It tells how many units it had before it bought any.</summary>
    public static int Buy(string folder)
    {
        Folders.UsePersistent(folder);
        Log.ToConsole = false;
        var player = Playthrough.Start(PeriodType.Period2025, 152, seed: 1).Player;
        GameLoop.StepUntil(() => player.IsWorldComplete);
        player.Services.GameData.ChangeGold(Gold - player.Services.GameData.Gold, addOrMinus: true);
        Console.WriteLine(CountUnits(GameSnapshot.Take(player).ToMapData()));
        while (true)
        {
            player.UnitPacks.Buy(UnitPack.HeavyTanks, UnitPack.HeavyTanks.Price);
            // As fast as a player clicks, and as fast as the clock.
            for (var step = 0; step < 20; step++)
            {
                GameLoop.Step();
                Thread.Sleep(TimeSpan.FromSeconds(Clock.StepSeconds));
            }
        }
    }

    private static int BuyAndDie(string folder, int milliseconds)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Kestrava.Simulate");
        using var process = Process.Start(new ProcessStartInfo(program, ["saves", BuyForEver, folder]) { RedirectStandardOutput = true })!;
        var units = int.Parse(process.StandardOutput.ReadLine()!, CultureInfo.InvariantCulture);
        Thread.Sleep(milliseconds);
        process.Kill();
        process.WaitForExit();
        return units;
    }

    private static int CountUnits(MapData game) => game.playerProgress.playerCountry.armyData.tanks.Sum(army => army.unitSaveDatas.Count);
}
