using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Online;

namespace Kestrava.Game.Tests.Online;

public sealed class AnalyticsTests : GameTest
{
    private string[] Events => [.. File.ReadAllLines(Path.Combine(Folder, "Analytics", "events.log")).Select(line => line[(line.IndexOf(' ') + 1)..])];

    [Fact]
    public void Plain_events_are_dropped_until_sign_in_while_counters_always_count()
    {
        Directory.CreateDirectory(Path.Combine(Folder, "Analytics"));
        FirebaseInit.LogEvent(AnalyticsEvents.BattleWinEvent);
        FirebaseInit.ConquerProvinceEvent();
        StartSignIn();
        FirebaseInit.LogEvent(AnalyticsEvents.PlayerWarDecalreEvent);
        FirebaseInit.ConquerProvinceEvent();
        FirebaseInit.DestroyShipEvent("Nimitz");

        Assert.Equal(["ConquerProvince count=1", "PlayerWarDeclare", "ConquerProvince count=2", "LossArmy count=1", "DestroyShip armyType=Nimitz"], Events);
        Assert.Equal(2, Preferences.GetInt("ConquerProvince"));
    }

    [Fact]
    public void Ranks_missions_and_lessons_have_names_of_their_own()
    {
        StartSignIn();
        foreach (var rank in new[] { 1, 12, 13 })
            FirebaseInit.NewRank(rank);
        foreach (var id in new[] { "0.172.0", "0.219.0", "9.9.9" })
            FirebaseInit.StartCampaignMission(new MissionData { missionId = id });
        FirebaseInit.FinishCampaignMission(null);
        foreach (var step in new[] { 0, 1, 10.1f, 10.5f, 24.2f, 29, 30 })
            FirebaseInit.TutorialStepCompletedEvent(step);

        Assert.Equal(
            ["RANK12", "StartMission1", "StartMission7", "Tutorial1Complited", "Tutorial10_1Complited", "Tutorial24_2Complited", "Tutorial29Complited"],
            Events);
    }

    [Fact]
    public void Other_services_get_events_only_while_they_are_active()
    {
        StartSignIn();
        var analytics = new Analytics();
        var attribution = new Attribution();
        FirebaseInit.Instance!.EngineAnalytics = analytics;
        SceneObject.With<TenjinAnalitics>().Service = attribution;
        FirebaseInit.BuildEvent("Trade");
        (analytics.IsInitialized, attribution.IsActive) = (true, true);
        FirebaseInit.CreateArmyEvent();
        TenjinAnalitics.Instance!.TenjinConnect();
        FirebaseInit.BuildEvent("Trade");
        FirebaseInit.CreateTankEvent("T34");
        FirebaseInit.ClickArmyNavigationBtnEvent("Stop");
        FirebaseInit.LogEvent(AnalyticsEvents.BattleWinEvent);
        attribution.IsPermitted = true;
        GameLoop.TellFocus(true);

        Assert.Equal(["CreateArmy count=1", "Build2 buildType=Trade", "CreateTank armyType=T34", "ClickArmyNavigationBtn armyNavigationBtnType=Stop"], analytics.Events);
        Assert.Equal(["out", "connect", "Build", "CreateArmy", AnalyticsEvents.BattleWinEvent, "in", "connect"], attribution.Calls);
    }

    private static void StartSignIn() => new SceneObject("Analytics").AddComponent<FirebaseInit>().EnsureInitialized();

    private sealed class Analytics : IEngineAnalytics
    {
        public bool IsInitialized { get; set; }

        public List<string> Events { get; } = [];

        public void RecordEvent(CustomEvent customEvent) => Events.Add($"{customEvent.Name} {customEvent.Parameter}={customEvent.Value}");

        public void StartDataCollection() => Events.Add("start");
    }

    private sealed class Attribution : IAttributionService
    {
        public bool IsActive { get; set; }

        public bool IsPermitted { get; set; }

        public List<string> Calls { get; } = [];

        public void OptIn() => Calls.Add("in");

        public void OptOut() => Calls.Add("out");

        public void Connect() => Calls.Add("connect");

        public void SendEvent(string eventName) => Calls.Add(eventName);
    }
}
