using System.Diagnostics;
using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;
using Kestrava.Trials;
using Kestrava.Ui;

namespace Kestrava.Simulate;

/// <summary>Kills a game while it saves, and looks what is left: the last whole save of every slot.</summary>
internal static class KilledSaves
{
    public const string SaveForEver = "save-for-ever";

    private const int Slots = 4;
    private const int LongestLife = 600;

    public static void Try(Dictionary<string, int> options, List<string> errors)
    {
        var dice = new RandomSource(options["--seed"]);
        GameScenes.Begin();
        var saves = AllServices.Container.Get<ISaveLoadService>();
        var halfFiles = 0;
        for (var number = 1; number <= options["--count"]; number++)
        {
            var written = SaveAndDie(dice.Range(1, LongestLife));
            halfFiles += Directory.GetFiles(Folders.Persistent, "*.new", SearchOption.AllDirectories).Length;
            foreach (var (slot, day) in written)
            {
                var save = saves.LoadGame().Find(game => game.saveSlot == slot);
                if (save is null || saves.ReadFile(save.path, out _) is not { } game)
                    errors.Add($"{number}: slot {slot} is lost.");
                else if (DayOf(game) < day)
                    errors.Add($"{number}: slot {slot} is of day {DayOf(game)}, but day {day} was saved.");
            }
        }
        Console.WriteLine($"Killed {options["--count"]} times; half files lay about {halfFiles} times");
    }

    /// <summary>The game that is to be killed: each day it saves in the next slot, and tells so when the file stands.</summary>
    public static int Save(string folder)
    {
        Folders.UsePersistent(folder);
        Log.ToConsole = false;
        var game = Playthrough.Start(PeriodType.Period1960, 152, seed: 1);
        var saves = AllServices.Container.Get<ISaveLoadService>();
        for (var slot = 0; ; slot = (slot + 1) % (Slots + 1))
        {
            Playthrough.PassDay(game.Player);
            var time = game.Player.Services.Time;
            saves.SaveAllData(game.Player, autoSave: slot == 0, slot).GetAwaiter().GetResult();
            Console.WriteLine($"{slot} {DayOf(time.Year, time.Month, time.Day)}");
        }
    }

    /// <summary>The last day that each slot was told to hold.</summary>
    private static Dictionary<int, int> SaveAndDie(int milliseconds)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Kestrava.Simulate");
        using var process = Process.Start(new ProcessStartInfo(program, ["saves", SaveForEver, Folders.Persistent]) { RedirectStandardOutput = true })!;
        var written = new Dictionary<int, int>();
        Note(process.StandardOutput.ReadLine());
        Thread.Sleep(milliseconds);
        process.Kill();
        while (process.StandardOutput.ReadLine() is { } line)
            Note(line);
        process.WaitForExit();
        return written;

        void Note(string? line)
        {
            if (line?.Split(' ') is [var slot, var day] && int.TryParse(day, CultureInfo.InvariantCulture, out var number))
                written[int.Parse(slot, CultureInfo.InvariantCulture)] = number;
        }
    }

    private static int DayOf(MapData game) => DayOf(game.playerProgress.timeData.startYear, game.playerProgress.timeData.startMonth, game.playerProgress.timeData.startDay);

    private static int DayOf(int year, int month, int day) => (year * 12 + month) * 31 + day;
}
