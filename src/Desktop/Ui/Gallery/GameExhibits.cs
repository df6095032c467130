using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Menu;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;
using Kestrava.Game.Tasks;
using Kestrava.Game.Ui.Country;
using Kestrava.Game.Ui.Framework;
using Kestrava.Game.Ui.Hud;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>Windows of a running game, opened over its map.</summary>
internal static class GameExhibits
{
    private const int Country = 152;
    private const int Neighbour = 10;

    /// <summary>The main screen with all its parts in use.</summary>
    public static void ShowHud()
    {
        Start();
        var hud = AllServices.Container.Get<IUIFactory>().HudUI!;
        hud.alarmPanelUI.ShowAlarm(Enum.GetValues<AlarmType>());
        hud.LandArmies.Count = 3;
        hud.Fleets.Count = 1;
        AllServices.Container.Get<IMessegesService>().CreateMassege(MessegeType.DeclareWar, Neighbour, Country, "declares war on");
    }

    /// <summary>What a month of war brings and takes.</summary>
    public static void ShowHint()
    {
        Start();
        AllServices.Container.Get<IGameFactory>().MapGameController!.IsWar = true;
        AllServices.Container.Get<IUIFactory>().HudUI!.Money.Hint!.Press();
        MenuExhibits.Pass(0.5f);
    }

    public static void ShowPause()
    {
        Start();
        SampleSaves.Write();
        Open(WindowId.PauseSetting);
    }

    public static void ShowPauseSettings()
    {
        Start();
        Open(WindowId.PauseSetting);
        Find<SettingWindow>().Pages[1].Button.Press();
        MenuExhibits.Pass(0.5f);
    }

    public static void ShowEncyclopedia()
    {
        Start();
        Open(WindowId.GameWiki);
    }

    public static void ShowMesseges()
    {
        Start();
        var log = AllServices.Container.Get<IMessegesService>();
        log.CreateMassege(MessegeType.Building, Country, 0, "A shipyard is finished.");
        log.CreateMassege(MessegeType.DeclareWar, Neighbour, Country, "declares war on");
        log.CreateMassege(MessegeType.Tech, Country, 0, "Modern machine tools have been researched.");
        log.MessegeDataList[0].isRead = true;
        Open(WindowId.Messeges);
    }

    /// <summary>A task that runs, one that has earned its reward, and others to choose from.</summary>
    public static void ShowTasks()
    {
        Preferences.SetInt("FTTask", 1);
        Start();
        var service = AllServices.Container.Get<ITaskService>();
        var tasks = service.GetTaskRewardedSaveData();
        foreach (var task in tasks)
        {
            task.taskState = task.taskType switch
            {
                TaskType.Resource => TaskState.Done,
                TaskType.Sovrath or TaskType.War => TaskState.Ongoing,
                _ => TaskState.Available,
            };
            task.currentMonth = task.taskState == TaskState.Ongoing ? 11 : 0;
        }
        service.InitFromSave(new TaskMissionSaveData { playerActiveTaskRewarded = tasks });
        Open(WindowId.Task);
    }

    public static void ShowTaskOffer()
    {
        Start();
        var tasks = AllServices.Container.Get<ITaskService>().playerActiveTaskRewarded;
        UIPopupController.ShowTaskPopUp(new PopUpMessage("", new LocalizedText("task.new")[Languages.OfPlayer]), tasks[^2]);
    }

    public static void ShowCountry(int tab)
    {
        Preferences.SetInt("FTCountryInfo", 1);
        Start();
        Open(WindowId.PlayerCountry);
        Find<PlayerCountryWindow>().ActivateWindow(tab);
    }

    /// <summary>What the advisor says of a window that opens for the first time.</summary>
    public static void ShowAdvisor()
    {
        Start();
        Open(WindowId.TechTree);
    }

    public static void ShowFlags()
    {
        ShowCountry(0);
        Find<FlagSelectWindow>().OpenFromPlayerCountry();
    }

    public static void ShowName()
    {
        ShowCountry(0);
        Find<NameWindow>().OpenFromPlayerCountryWindow();
    }

    internal static T Find<T>() where T : Component => Scenes.Find<T>(includeInactive: true)!;

    internal static void Start()
    {
        MenuExhibits.StartToMenu();
        var services = AllServices.Container;
        services.Get<IGameData>().PlayerCountryConfig = services.Get<IStaticDataService>().GetCountryConfigStatic(Country);
        var factory = services.Get<IGameFactory>();
        factory.StateMachine.GetState<GameLoopState>().gameRegime = GameRegime.Sandbox;
        factory.StateMachine.Enter<LoadMapState>();
        GameLoop.StepUntil(() => factory.MapGameController is { isGamePlaying: true });
        MenuExhibits.Pass(2);
        UIPopupController.CloseAllPopUp();
    }

    internal static void Open(WindowId id) => AllServices.Container.Get<IUIFactory>().windowsGameHolder!.GetWindow(id)!.Open();
}
