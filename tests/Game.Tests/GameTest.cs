using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Engine.Tests;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;
using Kestrava.Game.Tools;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Tests;

/// <summary>Starts the game without a window, on a fresh engine for each test.</summary>
public abstract class GameTest : EngineTest
{
    protected GameTest()
    {
        Dice.Seed(1);
        AllServices.Container.Clear();
    }

    /// <summary>The usual message box.</summary>
    protected static SmallPopUp MessageBox => UIPopupController.Find<SmallPopUp>(PopUpSlot.Small)!;

    protected static T Get<T>() where T : class, IService => AllServices.Container.Get<T>();

    /// <summary>A window of the running game or, without one, of the menu.</summary>
    protected static T Window<T>() where T : WindowBase =>
        (Get<IUIFactory>().windowsGameHolder ?? Get<IUIFactory>().windowsMenuHolder)!.GetWindow<T>()!;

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

    /// <summary>Starts a new game from the menu and waits until it runs.</summary>
    protected static MapGameController StartGame(int country = 152, PeriodType period = PeriodType.Period2025)
    {
        var gameData = AllServices.Container.Get<IGameData>();
        gameData.selectedPeriodType = period;
        gameData.PlayerCountryConfig = AllServices.Container.Get<IStaticDataService>().GetCountryConfigStatic(country);
        var factory = AllServices.Container.Get<IGameFactory>();
        factory.StateMachine.GetState<GameLoopState>().gameRegime = GameRegime.Sandbox;
        factory.StateMachine.Enter<LoadMapState>();
        Assert.True(GameLoop.StepUntil(() => factory.MapGameController is { isGamePlaying: true }, 30));
        return factory.MapGameController!;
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
        AllServices.Container.Get<IGameFactory>().StateMachine.Enter<LoadMenuState>();
        Assert.True(GameLoop.StepUntil(() => Scenes.ActiveName == "MenuScene", 10));
        Run(3);
    }

    /// <summary>Lets days of the calendar pass, each in one step.</summary>
    protected static void PassDays(MapGameController controller, int days)
    {
        for (var day = 0; day < days; day++)
            Playthrough.PassDay(controller);
    }

    /// <summary>Lets the game run.</summary>
    protected static void Run(float seconds) => GameLoop.StepUntil(() => false, seconds);
}
