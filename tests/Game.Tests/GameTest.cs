using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Engine.Tests;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Trials;
using Kestrava.Ui;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;

namespace Kestrava.Game.Tests;

/// <summary>Starts the game without a window, on a fresh engine for each test.</summary>
public abstract class GameTest : EngineTest
{
    // Countries, by their numbers in the data.
    protected const int Belarus = 19;
    protected const int Denmark = 53;
    protected const int Estonia = 65;
    protected const int Finland = 71;
    protected const int Mozambique = 136;
    protected const int Norway = 152;
    protected const int Poland = 161;
    protected const int Spain = 219;
    protected const int Sweden = 73;
    protected const int UnitedKingdom = 210;
    protected const int UnitedStates = 211;

    protected GameTest()
    {
        Dice.Seed(1);
        AllServices.Container.Clear();
    }

    /// <summary>A game that is still being saved must not come up in the folder of the next test.</summary>
    public override void Dispose()
    {
        Playthrough.AwaitSave();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>The usual message box.</summary>
    protected static SmallPopUp MessageBox => PopUp<SmallPopUp>();

    protected static T Get<T>() where T : class, IService => AllServices.Container.Get<T>();

    /// <summary>The box of a kind, open or not.</summary>
    protected static T PopUp<T>() where T : Component => Enum.GetValues<PopUpSlot>().Select(UIPopupController.Find<T>).OfType<T>().First();

    /// <summary>A window of the running game or, without one, of the menu.</summary>
    protected static T Window<T>() where T : WindowBase =>
        (Get<IUIFactory>().windowsGameHolder ?? Get<IUIFactory>().windowsMenuHolder)!.GetWindow<T>()!;

    /// <summary>A country that the computer leads.</summary>
    protected static CountryAI ComputerCountry(int index) => Get<ICountryAIService>().GetCountryAI(index)!;

    protected static void SetGold(float gold) => Get<IGameData>().ChangeGold(gold - Get<IGameData>().Gold, addOrMinus: true);

    /// <summary>Presses a button and waits until it has acted.</summary>
    protected static void Press(AnimatedButton? button)
    {
        button!.Press();
        Run(0.3f);
    }

    /// <summary>Starts the program and waits for the main menu.</summary>
    protected static void StartToMenu()
    {
        GameScenes.Begin();
        Assert.True(GameLoop.StepUntil(() => Scenes.ActiveName == "MenuScene", 10));
        GameLoop.Step();
    }

    /// <summary>
    /// Starts a new game from the menu, and before that the program, and waits until it runs. Its world is calm, or a neighbour's
    /// proposal would come up in the midst of a test, and on another day after each new price: <see cref="LetCountriesAct"/>.
    /// </summary>
    protected static MapGameController StartGame(int country = Norway, PeriodType period = PeriodType.Period2025)
    {
        if (Scenes.ActiveName.Length == 0)
            StartToMenu();
        LetCountriesAct(howOften: 0);
        var gameData = Get<IGameData>();
        gameData.selectedPeriodType = period;
        gameData.PlayerCountryConfig = Get<IStaticDataService>().GetCountryConfigStatic(country);
        var factory = Get<IGameFactory>();
        factory.StateMachine.GetState<GameLoopState>().gameRegime = GameRegime.Sandbox;
        factory.StateMachine.Enter<LoadMapState>();
        Assert.True(GameLoop.StepUntil(() => factory.MapGameController is { isGamePlaying: true }, 30));
        return factory.MapGameController!;
    }

    /// <summary>Lets computer countries at peace, and rebels, act on their own: once in about two weeks, unless the test says otherwise.</summary>
    protected static void LetCountriesAct(float howOften = 1)
    {
        foreach (var difficulty in Get<IStaticDataService>().GameComplicationDatas)
            difficulty.howOftenGenerateActionPeaceCloseCountry = difficulty.howOftenGenerateActionPeaceFarAwayCountry = howOften;
    }

    /// <summary>Puts a ready army on the map, at the country's first province unless another place is given.</summary>
    protected static ArmyBase PutArmy(ICountry country, int units = 1, ArmyUnit unit = ArmyUnit.T34, MapPoint? place = null)
    {
        var model = Get<IStaticDataService>().GetUnitConfigByType(unit)!;
        var army = Get<IGameFactory>().DropArmy(country, model, place ?? country.provinces[0].Centre, isNew: false);
        army.MergeArmies(Enumerable.Repeat(army.armyBaseUnits[0], units - 1));
        return army;
    }

    /// <summary>Leaves the game for the menu.</summary>
    protected static void LeaveGame(MapGameController controller)
    {
        controller.Clear();
        Assert.True(GameLoop.StepUntil(() => controller.isFinishedClear, 10));
        Get<IGameFactory>().StateMachine.Enter<LoadMenuState>();
        Assert.True(GameLoop.StepUntil(() => Scenes.ActiveName == "MenuScene", 10));
        Run(3);
    }

    /// <summary>What a save of the running game holds.</summary>
    protected static string Save(MapGameController player) => PlainJson.Write(GameSnapshot.Take(player).ToMapData());

    /// <summary>Leaves the game and goes on with a saved one.</summary>
    protected static MapGameController Load(MapGameController player, string text)
    {
        LeaveGame(player);
        return GoOnWith(PlainJson.Read<MapData>(text));
    }

    /// <summary>Goes on with a saved game from the menu.</summary>
    protected static MapGameController GoOnWith(MapData save)
    {
        var factory = Get<IGameFactory>();
        factory.StateMachine.GetState<GameLoopState>().GoOnWith(save);
        factory.StateMachine.Enter<LoadMapState>();
        Assert.True(GameLoop.StepUntil(() => factory.MapGameController is { isGamePlaying: true }, 30));
        return factory.MapGameController!;
    }

    /// <summary>Lets days of the calendar pass, each in one step.</summary>
    protected static void PassDays(MapGameController controller, int days)
    {
        for (var day = 0; day < days; day++)
            Playthrough.PassDay(controller);
    }

    /// <summary>Tells everybody that so many days have begun, without any time passing.</summary>
    protected static void BeginDays(int count)
    {
        for (var day = 0; day < count; day++)
            Get<ITimeService>().NewDayEvent.Raise();
    }

    /// <summary>Tells everybody that a month has begun, without any time passing.</summary>
    protected static void BeginMonth() => Get<ITimeService>().NewMonthEvent.Raise();

    /// <summary>Lets the game run.</summary>
    protected static void Run(float seconds) => GameLoop.StepUntil(() => false, seconds);
}
