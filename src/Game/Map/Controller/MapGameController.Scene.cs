using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Online;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Store;

namespace Kestrava.Game.Map;

/// <summary>Begins and ends the game of this scene.</summary>
public sealed partial class MapGameController
{
    private bool _isClearing;

    /// <summary>The last teardown has ended; only then may the menu be loaded.</summary>
    public bool isFinishedClear { get; private set; }

    /// <summary>Runs the missile strikes of this game.</summary>
    public NuclearStrikeController Strikes { get; private set; } = null!;

    /// <summary>Takes the player's orders for new units.</summary>
    public UnitOrders UnitOrders { get; private set; } = null!;

    /// <summary>Brings the units of the store.</summary>
    public UnitPacks UnitPacks { get; private set; } = null!;

    internal StartedServices StartedServices { get; } = new();

    public void StartGameLoop(LoadingCurtain curtain, GameRegime gameRegime, MapData? mapData)
    {
        _loadingCurtain = curtain;
        if (gameRegime is GameRegime.Sandbox or GameRegime.Tutorial)
            InitDefaultDataSelectedCountry(Services.GameData.PlayerCountryConfig!);
        else if (gameRegime == GameRegime.Scenario)
            InitScenarioData(Services.GameData.PlayerCountryConfig!, Services.Tasks.selectedMissionData!);
        else if (gameRegime == GameRegime.Save)
            InitSavedGame(mapData!);
    }

    public void InitDefaultDataSelectedCountry(CountryConfig countryConfig)
    {
        Preferences.SetString("LastPlayCountry", countryConfig.CountryName);
        StartRoutine(SetUpOrLeave(new NewGame(this, _loadingCurtain!).SetUp(countryConfig)));
    }

    /// <summary>Begins a mission of the campaign.</summary>
    public void InitScenarioData(CountryConfig countryConfig, MissionData mission) =>
        StartRoutine(SetUpOrLeave(new NewGame(this, _loadingCurtain!).SetUp(countryConfig, mission)));

    /// <summary>Goes on with a saved game, which has been checked.</summary>
    public void InitSavedGame(MapData mapData) => StartRoutine(SetUpOrLeave(new LoadedGame(this, _loadingCurtain!).SetUp(mapData)));

    public void Clear()
    {
        if (_isClearing)
            return;
        SaveLatePurchase();
        _isClearing = true;
        isFinishedClear = false;
        isGamePlaying = false;
        // Armies must not meet while the services end on which they depend.
        map.IsPaused = true;
        StopAllRoutines();
        Strikes?.Cleanup();
        LeaveCalendar();
        StartRoutine(new TakeDown(this, _loadingCurtain).Run());
    }

    /// <summary>Ends the game and opens the main menu.</summary>
    public void LeaveToMenu() => Leave(() => Services.GameFactory.StateMachine.Enter<LoadMenuState>());

    /// <summary>The mission is won: back to the menu.</summary>
    public void FinishMission() => LeaveToMenu();

    /// <summary>Ends the game and begins it again from its first day.</summary>
    public void Restart()
    {
        var start = Services.StaticData.GetCountryConfigStatic(CountryIndex);
        // A saved game has a first day, too.
        var regime = Services.Tasks.isScenario ? GameRegime.Scenario : Services.Tutorial.IsTutorial ? GameRegime.Tutorial : GameRegime.Sandbox;
        Leave(() =>
        {
            Services.GameData.PlayerCountryConfig = start;
            if (regime == GameRegime.Tutorial)
                Services.Tutorial.StartTutirial();
            Services.GameFactory.StateMachine.GetState<GameLoopState>().gameRegime = regime;
            Services.GameFactory.StateMachine.Enter<LoadMapState>();
        });
    }

    /// <summary>Ends the game and goes on with a saved one.</summary>
    public void LeaveFor(MapData saved)
    {
        FirebaseInit.LogEvent(AnalyticsEvents.LoadGameTryEvent);
        Leave(() =>
        {
            Services.GameFactory.StateMachine.GetState<GameLoopState>().GoOnWith(saved);
            Services.GameFactory.StateMachine.Enter<LoadMapState>();
        });
    }

    /// <summary>The first step of any game. The log says how to repeat it.</summary>
    internal void Lead(CountryConfig country, GameRegime regime)
    {
        countryConfig = country;
        CountryIndex = country.CountryIndex;
        gameRegime = regime;
        var start = regime == GameRegime.Scenario ? $"mission {Services.Tasks.selectedMissionData?.missionId}" : $"{regime}";
        var data = Services.GameData;
        Log.Info($"Game begins: {start}, {country.CountryName}, {data.selectedPeriodType}, difficulty {data.GameComplicationData.gameComplication}, seed {Dice.SeedGame()}");
    }

    /// <summary>The world stands: lets time run.</summary>
    internal void BeginPlaying()
    {
        isSaveGameFinishedIniting = true;
        Strikes = new NuclearStrikeController(map.Game!);
        UnitOrders = new UnitOrders(map.Game!);
        UnitPacks = new UnitPacks(map.Game!);
        map.Owner.AddComponent<ArmyContacts>();
        Services.ResourceCalculator.FirstCalculateResourcesWithDeley();
        isGamePlaying = true;
        Services.Diplomacy.UpdateCountryStatus();
        // A mission has its countries to arrange first.
        if (gameRegime != GameRegime.Scenario)
            TimeOn();
        ClientMusicPlayer.PlayThemeMusic(restart: false, IsWar);
    }

    internal void FinishClear()
    {
        _isWar = false;
        _monthCounter = 0;
        WarMonthCounter = 0;
        _isClearing = false;
        isFinishedClear = true;
    }

    /// <summary>Runs the set-up of any kind of game, and goes back to the menu if it fails.</summary>
    private IEnumerator<Wait> SetUpOrLeave(IEnumerator<Wait> setUp)
    {
        while (GoesOn(setUp))
            yield return setUp.Current;
    }

    private bool GoesOn(IEnumerator<Wait> setUp)
    {
        try
        {
            return setUp.MoveNext();
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
            Leave(() => FailedStart.BackToMenu(Services.GameFactory.StateMachine));
            return false;
        }
    }

    private void Leave(Action goOn)
    {
        if (_isClearing)
            return;
        // Questions of this game must not be answered in the next.
        UIPopupController.CloseAllPopUp();
        Clear();
        StartRoutine(GoOnWhenClear(goOn));
    }

    private IEnumerator<Wait> GoOnWhenClear(Action goOn)
    {
        yield return Wait.Until(() => isFinishedClear);
        goOn();
    }
}
