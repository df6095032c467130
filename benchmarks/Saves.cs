using BenchmarkDotNet.Attributes;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;
using Kestrava.Trials;

namespace Kestrava.Benchmarks;

/// <summary>
/// What saving costs with 200 countries at war. The goals: the snapshot, for which the game stands still, under 8 ms; from
/// the click on a saved game to its map under 3 s; the list of four saves at once.
/// </summary>
[ShortRunJob]
[MemoryDiagnoser]
public class Saves
{
    private const int Norway = 152;
    private const int Slots = 4;

    private Playthrough _game = null!;
    private ISaveLoadService _saves = null!;
    private string _path = "";

    [GlobalSetup]
    public void StartWars()
    {
        Folders.UsePersistent(Directory.CreateTempSubdirectory("kestrava-benchmark-").FullName);
        Log.ToConsole = false;
        _game = Playthrough.Start(PeriodType.Period2025, Norway, seed: 1);
        var services = _game.Player.Services;
        foreach (var country in services.Countries.CountryAIList.Where(country => country.provinces.Count > 0).ToList())
        {
            var neighbours = _game.Player.map.GetCountry(country.CountryIndex)!.neighbours;
            services.Diplomacy.DeclareWar(country.CountryIndex, neighbours.Count > 0 ? neighbours[0] : Norway);
        }
        _game.PlayMonth();
        _saves = services.SaveLoad;
        for (var slot = 1; slot <= Slots; slot++)
            _saves.SaveAllData(_game.Player, autoSave: false, slot).GetAwaiter().GetResult();
        _path = _saves.LoadGame()[0].path;
    }

    [Benchmark]
    public object Snapshot() => GameSnapshot.Take(_game.Player);

    [Benchmark]
    public object List() => _saves.LoadGame();

    [Benchmark]
    public object? ReadAndCheck() => _saves.ReadFile(_path, out _);

    /// <summary>The start of the program to its menu is part of it.</summary>
    [Benchmark]
    public object Load()
    {
        var saved = AllServices.Container.Get<ISaveLoadService>().ReadFile(_path, out _)!;
        GameLoop.Reset();
        return Playthrough.GoOn(saved, seed: 1);
    }
}
