using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;
using Kestrava.Ui;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;

namespace Kestrava.Trials;

/// <summary>
/// Plays years without a window, by the same steps as in one; only that each step lets a quarter of a day pass. The
/// player's country is left to itself, but signs every peace, and is never without an army and its general.
/// </summary>
public sealed class Playthrough
{
    private const float MostSecondsToLoad = 60;
    private const int MostStepsPerDay = 10_000;

    /// <summary>At this speed four steps of the game make a day: armies meet as they would in the window.</summary>
    private const float QuarterDayPerStep = 30;

    private readonly WarChronicle _wars;
    private readonly SortedDictionary<string, int> _events = new(StringComparer.Ordinal);

    private Playthrough(MapGameController player)
    {
        Player = player;
        _wars = new WarChronicle(player);
        Phases = new PhaseClock(player.Services.Time);
        player.Services.RandomEvents.HappenedEvent.Add(kind =>
        {
            var name = $"{kind.GetType().Name.Replace("RandomGameEventType", "")} {kind}";
            _events[name] = _events.GetValueOrDefault(name) + 1;
        });
    }

    public MapGameController Player { get; }

    public PhaseClock Phases { get; }

    /// <summary>How often each random event has come, by kind and name.</summary>
    public IReadOnlyDictionary<string, int> Events => _events;

    /// <summary>Starts the program on a fresh engine and in it a new game. The same seed gives the same game.</summary>
    /// <param name="hasStartArmies">Most players begin without.</param>
    /// <exception cref="ArgumentException">Nobody can play that country in the period.</exception>
    public static Playthrough Start(PeriodType period, int countryIndex, int seed, GameComplication difficulty = GameComplication.Easy, bool hasStartArmies = true)
    {
        OpenMenu(seed);
        var services = AllServices.Container;
        var profile = services.Get<IGameData>();
        profile.SetPeriodType(period);
        profile.GameComplicationData = services.Get<IStaticDataService>().GameComplicationDatas[(int)difficulty];
        profile.SetStartArmyBool(hasStartArmies);
        profile.PlayerCountryConfig = FindCountry(services.Get<IStaticDataService>().GetPeriod(period)!, countryIndex);
        var factory = services.Get<IGameFactory>();
        factory.MenuSceneController!.StartSandBoxGame();
        Await(() => factory.MapGameController is { isGamePlaying: true });
        return new Playthrough(factory.MapGameController!);
    }

    /// <summary>Starts the program on a fresh engine and goes on with a saved game in it.</summary>
    public static Playthrough GoOn(MapData saved, int seed)
    {
        OpenMenu(seed);
        var factory = AllServices.Container.Get<IGameFactory>();
        factory.StateMachine.GetState<GameLoopState>().GoOnWith(saved);
        factory.StateMachine.Enter<LoadMapState>();
        Await(() => factory.MapGameController is { isGamePlaying: true });
        return new Playthrough(factory.MapGameController!);
    }

    /// <summary>Lets a day pass, whatever the player may be asked.</summary>
    /// <param name="isOver">Asked after each step; an end of the game in the middle of a day is not slept through.</param>
    /// <param name="signsPeace">Every peace that is offered to the player.</param>
    public static void PassDay(MapGameController player, Func<bool>? isOver = null, bool signsPeace = false)
    {
        var time = player.Services.Time;
        var day = time.AllDayCounter;
        for (var steps = 0; time.AllDayCounter == day && player.isGamePlaying && isOver?.Invoke() != true; steps++)
        {
            if (steps == MostStepsPerDay)
                throw new InvalidOperationException($"The calendar does not get past {time.Day}.{time.Month}.{time.Year}. Open: {PopUpAnswers.NameOpen()}.");
            PassQuarterDay(player, signsPeace);
        }
    }

    internal static void PassQuarterDay(MapGameController player, bool signsPeace = false)
    {
        PopUpAnswers.Give(signsPeace);
        if (player.Services.Time.isPause)
            player.Services.UIFactory.windowsGameHolder?.GetWindow<TimeWindow>()?.OnPLay();
        player.map.TimeSpeed = QuarterDayPerStep;
        GameLoop.Step();
    }

    /// <summary>Plays to the end of the year and tells how the world stands then.</summary>
    public YearReport PlayYear()
    {
        var time = Player.Services.Time;
        var year = time.Year;
        var leaders = YearReport.GetLeaders(Player);
        KeepArmy();
        while (time.Year == year)
            PlayMonth();
        return new YearReport(Player, leaders, _wars.CloseYear());
    }

    public void PlayMonth()
    {
        var month = Player.Services.Time.Month;
        while (Player.Services.Time.Month == month)
            Phases.MeasureDay(() => PassDay(Player, signsPeace: true));
        _wars.Look();
    }

    /// <summary>Some events are about armies and generals, and nobody raises or hires any here.</summary>
    private void KeepArmy()
    {
        var services = Player.Services;
        if (Player.army.LandArmy.Count == 0 && Player.provinces.Count > 0)
            services.GameFactory.DropArmy(Player, services.StaticData.GetUnitConfigByType(ArmyUnit.M706)!, Player.provinces[0].Centre, isNew: false);
        if (Player.army.LandArmy is { Count: > 0 } armies && armies.All(army => army.Commander is null))
            armies[0].AssignGeneral(new General { name = "Julien" });
    }

    /// <summary>Waits for what the last game still writes, so that neither the next game nor whoever clears the folder comes between.</summary>
    public static void AwaitSave() =>
        SpinWait.SpinUntil(() => AllServices.Container.Single<ISaveLoadService>() is not { IsSaving: true });

    internal static void OpenMenu(int seed)
    {
        AwaitSave();
        Dice.Seed(seed);
        GameScenes.Begin();
        Await(() => Scenes.Find<MenuSceneController>() is not null);
    }

    private static CountryConfig FindCountry(Period period, int countryIndex) =>
        period.allCountriesConfigs.FirstOrDefault(country => country.CountryIndex == countryIndex && !period.minusCountriesList.Contains(countryIndex))
        ?? throw new ArgumentException($"Nobody can play country {countryIndex} in that year.");

    internal static void Await(Func<bool> condition)
    {
        if (!GameLoop.StepUntil(condition, MostSecondsToLoad))
            throw new InvalidOperationException("The game does not come up.");
    }
}
