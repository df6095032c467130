using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;
using Kestrava.Game.Tasks;
using Kestrava.Ui.Framework;
using static Kestrava.Desktop.Ui.Gallery.SampleGame;

namespace Kestrava.Desktop.Ui.Gallery;

/// <summary>A mission of the campaign that is being played.</summary>
internal static class MissionExhibits
{
    /// <summary>What is told on the first day.</summary>
    public static void ShowBrief() => StartMission();

    public static void ShowGoals()
    {
        Begin();
        Open(WindowId.Task);
    }

    public static void ShowLoss()
    {
        Begin();
        var tasks = AllServices.Container.Get<ITaskService>();
        tasks.MissionTimeIsOut(tasks.selectedMissionData!.missionWinData[0].missionLoseDescribtion[Languages.OfPlayer]);
        Pass(1);
    }

    public static void ShowVictory()
    {
        var mission = Begin();
        WinFirst(4);
        AllServices.Container.Get<ITaskService>().ShowVictory(mission, isStored: true);
        Pass(1);
    }

    /// <summary>Lets the player have come some way with the first country.</summary>
    public static void WinFirst(int count)
    {
        foreach (var mission in FirstCountry.missionData.Take(count))
            AllServices.Container.Get<ISaveLoadService>().SaveCampaignProgressionData(mission);
    }

    private static CountryCompaignData FirstCountry =>
        AllServices.Container.Get<IStaticDataService>().ContinentsCampaignData[0].campaignDatas[0].countryCompaignDatas[0];

    private static MissionData Begin()
    {
        var mission = StartMission();
        Kestrava.Game.Speech.UIPopupController.CloseAllPopUp();
        Pass(1);
        return mission;
    }

    private static MissionData StartMission()
    {
        StartToMenu();
        var mission = FirstCountry.missionData[3];
        var factory = AllServices.Container.Get<IGameFactory>();
        factory.MenuSceneController!.StartScenarioGame(mission);
        GameLoop.StepUntil(() => factory.MapGameController is { IsWorldComplete: true });
        Pass(0.5f);
        return mission;
    }
}
