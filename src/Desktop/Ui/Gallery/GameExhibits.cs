using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Menu;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Game.Tasks;
using Kestrava.Ui.Country;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Hud;
using static Kestrava.Desktop.Ui.Gallery.SampleGame;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>Windows of a running game, opened over its map.</summary>
internal static class GameExhibits
{
    private const int Neighbour = 10;

    /// <summary>The main screen with all its parts in use.</summary>
    public static void ShowHud()
    {
        StartGame();
        var hud = Services.UIFactory.HudUI!;
        hud.alarmPanelUI.ShowAlarm(Enum.GetValues<AlarmType>());
        hud.LandArmies.Count = 3;
        hud.Fleets.Count = 1;
        Services.Messeges.CreateMassege(MessegeType.DeclareWar, Neighbour, Norway, Say("war.news"));
    }

    /// <summary>What a month of war brings and takes.</summary>
    public static void ShowHint()
    {
        StartGame();
        Player.IsWar = true;
        Services.UIFactory.HudUI!.Money.Hint!.Press();
        Pass(0.5f);
    }

    public static void ShowPause()
    {
        StartGame();
        SampleSaves.Write();
        Open(WindowId.PauseSetting);
    }

    public static void ShowPauseSettings()
    {
        StartGame();
        Open(WindowId.PauseSetting);
        Find<SettingWindow>().Pages[1].Button.Press();
        Pass(0.5f);
    }

    public static void ShowEncyclopedia()
    {
        StartGame();
        Open(WindowId.GameWiki);
    }

    public static void ShowMesseges()
    {
        StartGame();
        var log = Services.Messeges;
        log.CreateMassege(MessegeType.Building, Norway, 0, Say("province.built", Say("building.Shipyard.name"), "Nordland"), noFromCountryName: true);
        log.CreateMassege(MessegeType.Allay, Norway, Sweden, Say("alliance.news"));
        foreach (var message in log.MessegeDataList)
            message.isRead = true;
        Pass(8);
        log.CreateMassege(MessegeType.DeclareWar, Neighbour, Norway, Say("war.news"));
        log.CreateMassege(MessegeType.Diplomatic, Sweden, Neighbour, Say("pact.news"));
        log.CreateMassege(MessegeType.SingPiece, Neighbour, Norway, Say("peace.news"));
        log.CreateMassege(MessegeType.Diplomatic, Sweden, Norway, Say("gesture.respect"));
        UIPopupController.CloseAllPopUp();
        Open(WindowId.Messeges);
    }

    /// <summary>A task that runs, one that has earned its reward, and others to choose from.</summary>
    public static void ShowTasks()
    {
        Preferences.SetInt("FTTask", 1);
        StartGame();
        var service = Services.Tasks;
        var tasks = service.GetSaveData().playerActiveTaskRewarded;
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
        StartGame();
        var tasks = Services.Tasks.playerActiveTaskRewarded;
        UIPopupController.ShowTaskPopUp(new PopUpMessage("", new LocalizedText("task.new")[Languages.OfPlayer]), tasks[^2]);
    }

    public static void ShowCountry(int tab)
    {
        Preferences.SetInt("FTCountryInfo", 1);
        StartGame();
        Open(WindowId.PlayerCountry);
        Find<PlayerCountryWindow>().ActivateWindow(tab);
    }

    /// <summary>What the advisor says of a window that opens for the first time.</summary>
    public static void ShowAdvisor()
    {
        StartGame();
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
}
