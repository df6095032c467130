/*
 * Measures a running game that is filled once with marching armies. The setup starts a seeded
 * game, drops the armies, sends each towards a province of its own country and switches time on;
 * the two benchmarks then time the search for contacts alone and a whole step. The steps keep
 * changing the same game, so the armies do not stay where the setup put them.
 */
using BenchmarkDotNet.Attributes;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;
using Kestrava.Trials;

namespace Kestrava.Benchmarks;

/// <summary>
/// What many armies cost in a running game. The goals: contacts of 500 armies under 0.2 ms and of 2,000 under 1 ms; no
/// step of the game above 4 ms.
/// </summary>
[ShortRunJob]
public class Armies
{
    private const int France = 72;

    private MapGameController _player = null!;
    private ArmyContacts _contacts = null!;

    [Params(500, 2000)]
    public int Count { get; set; }

    [GlobalSetup]
    public void PutArmiesOnTheMap()
    {
        // A fresh temporary folder is set before the game starts, so that the run begins without
        // earlier files.
        Folders.UsePersistent(Directory.CreateTempSubdirectory("kestrava-benchmark-").FullName);
        Playthrough.Start(PeriodType.Period2025, France, seed: 1);
        _player = AllServices.Container.Get<IGameFactory>().MapGameController!;
        _contacts = _player.map.Owner.GetComponent<ArmyContacts>()!;
        var model = _player.Services.StaticData.GetUnitConfigByType(ArmyUnit.T34)!;
        var provinces = _player.Services.Countries.CountryAIList.SelectMany(country => country.provinces.Select(province => (country, province))).ToList();
        // The list is ordered by country. Without the shuffle, Take would fill the first countries
        // and leave the others empty; with it the armies spread out, at most one dropped in each
        // listed province.
        ShaffleService.Shuffle(provinces);
        foreach (var (country, province) in provinces.Take(Count))
        {
            var army = _player.Services.GameFactory.DropArmy(country, model, province.Centre, isNew: false);
            var goal = Dice.Rules.Pick(country.provinces);
            army.MoveTankWithPathFinding(goal.Index, goal.Centre);
        }
        _player.TimeOn();
    }

    [Benchmark]
    public void Contacts() => _contacts.Look();

    [Benchmark]
    public void StepOfTheGame() => GameLoop.Step();
}
