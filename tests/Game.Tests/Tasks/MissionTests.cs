using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Tasks;
using Kestrava.Ui.Diplomacy;
using Kestrava.Ui.Hud;

namespace Kestrava.Game.Tests.Tasks;

/// <summary>Italy has missions of its own making here, so that the campaign can be written anew without them.</summary>
public sealed class MissionTests : GameTest
{
    private const int Italy = 172;

    private static ITaskService Tasks => Get<ITaskService>();

    [Fact]
    public void A_mission_begins_in_its_own_time_with_just_what_it_prescribes()
    {
        StartToMenu();
        Get<IGameData>().SetPeriodType(PeriodType.Period2025);
        var player = Begin(Write([Resource(500)], year: 1962, start => start.startTechologies = [30000]));

        Assert.Equal((PeriodType.Period1960, 1962, 3), (Get<IGameData>().selectedPeriodType, Get<ITimeService>().Year, Get<ITimeService>().Month));
        Assert.Equal((120, 70, 30, 40), (player.countryEconomy.Money.Value, (int)player.countryEconomy.Stability.Value, player.countryEconomy.Recruit.Value, player.countryEconomy.Power.Value));
        Assert.Empty(ComputerCountry(Spain).army.LandArmy);
        Assert.True(player.techTree.IsTechResearched(30000));
        Assert.False(Tasks.playerMission[0].isDone);
    }

    [Fact]
    public void The_victory_is_stored_before_the_player_has_read_of_it()
    {
        StartToMenu();
        var first = Get<IStaticDataService>().ContinentsCampaignData[0].campaignDatas[0].countryCompaignDatas[0].missionData[0];
        var player = Begin(Write([Resource(500)], id: first.missionId));
        var experience = Get<IGameData>().xP.Value;
        PopUp<ImagePopUp>().AcceptButton!.Press();
        Run(1);

        player.countryEconomy.Money.Value = 500;
        BeginMonth();
        BeginMonth();

        Assert.Equal(experience + 30, Get<IGameData>().xP.Value);
        Assert.Equal(SaveResult.Skipped, Get<ISaveLoadService>().AutoSaveAllData(player).Result);
        Assert.False(QuitQuestion.TryAsk());
        Assert.Contains(((SaveLoadService)Get<ISaveLoadService>()).CampaignSaveData.missionList, mission => mission.missionId == first.missionId && mission.isDone);
        Press(PopUp<MissionWonPopUp>().AcceptButton);
        Assert.True(GameLoop.StepUntil(() => Scenes.ActiveName == "MenuScene", 20));
        Assert.False(Tasks.isScenario);
    }

    [Fact]
    public void Rebels_who_win_a_state_of_their_own_are_not_beaten()
    {
        StartToMenu();
        var player = Begin(Write([new() { missionTaskid = "rebels", missionType = MissionType.BeatRebel, needPeaceInCountriesWhereRebel = [Italy] }], start: start =>
        {
            start.isStartRebel = true;
            start.startRebelDatas = [new() { provincePositionIndex = 2827 }];
        }));
        var movement = Assert.Single(Tasks.playerMission[0].rebelsCountries);
        movement.occupiedProvinces.Take(player.provinces[0], player.map.Game!);

        Get<IDiplomacyService>().SetIndependent(movement);
        BeginMonth();

        var state = Assert.Single(Tasks.playerMission[0].rebelsCountries);
        Assert.Equal((false, false), (state.isRebel, Tasks.playerMission[0].isDone));
        Get<ICountryAIService>().DeleteCountryAI(state.CountryIndex);
        Assert.Empty(Tasks.playerMission);
    }

    [Fact]
    public void A_country_that_should_have_lived_is_lost_at_once_and_with_it_the_mission()
    {
        StartToMenu();
        var player = Begin(Write(
            [new() { missionTaskid = "alive", missionType = MissionType.CountryAlive, needCountriesAlive = [Spain] }, Resource(500)], months: 12));
        BeginMonth();
        Assert.False(Tasks.playerMission[0].isDone);

        Get<ICountryAIService>().DeleteCountryAI(Spain);
        player.countryEconomy.Money.Value = 500;
        BeginMonth();

        Assert.Equal((false, true), (Tasks.playerMission[0].isDone, Tasks.playerMission[0].isLost));
        Assert.True(Tasks.isScenario && Tasks.playerMission[1].isDone);
    }

    [Fact]
    public void A_country_kept_alive_counts_as_soon_as_all_else_is_done()
    {
        StartToMenu();
        var player = Begin(Write(
            [new() { missionTaskid = "alive", missionType = MissionType.CountryAlive, needCountriesAlive = [Spain] }, Resource(500)], months: 12));
        player.countryEconomy.Money.Value = 500;
        BeginMonth();
        Assert.Empty(Tasks.playerMission);
    }

    [Fact]
    public void Loading_gains_no_time_and_forgets_no_goal()
    {
        StartToMenu();
        var mission = Get<IStaticDataService>().ContinentsCampaignData[0].campaignDatas[0].countryCompaignDatas[0].missionData.First(each => each.timeLimited);
        var player = Begin(mission);
        PassDays(player, 70);
        var left = Tasks.MissionMonthsLeft;
        Assert.Equal(mission.timeLimitedMonthCount - 2, left);
        var saved = PlainJson.Read<TaskMissionSaveData>(PlainJson.Write(Tasks.GetSaveData()));

        Tasks.Init(player.map.Game!);
        Assert.False(Tasks.isScenario);
        Tasks.InitFromSave(saved);

        Assert.Equal((mission, left, mission.missionWinData.Count), (Tasks.selectedMissionData, Tasks.MissionMonthsLeft, Tasks.playerMission.Count));
        saved.missionInProggressId = "gone";
        Tasks.Init(player.map.Game!);
        Tasks.InitFromSave(saved);
        Assert.False(Tasks.isScenario);
    }

    [Fact]
    public void Begun_again_it_is_the_same_mission_whatever_the_player_has_set_for_his_other_games()
    {
        StartToMenu();
        var player = Begin(Write([Resource(500)], year: 1962));
        var armed = CountWhoCanArm();
        Get<IGameData>().SetStartArmyBool(true);

        player.Restart();
        AwaitMission(after: player);

        Assert.Equal((true, 1962, armed), (Tasks.isScenario, Get<ITimeService>().Year, CountWhoCanArm()));

        static int CountWhoCanArm() => Get<ICountryAIService>().CountryAIList.Count(country => country.army.landArmyAvailableUnit.Count > 0);
    }

    [Fact]
    public void A_saved_mission_can_be_won_after_loading_and_another_follows()
    {
        StartToMenu();
        var missions = Get<IStaticDataService>().ContinentsCampaignData[0].campaignDatas[0].countryCompaignDatas[0].missionData;
        var player = Begin(missions[0]);
        PassDays(player, 40);
        Assert.Equal(SaveResult.Saved, Get<ISaveLoadService>().SaveAllData(player, autoSave: false, 1).GetAwaiter().GetResult());
        LeaveGame(player);

        Get<IGameFactory>().MenuSceneController!.StartSavedGame(Assert.Single(Get<ISaveLoadService>().LoadGame(), game => !game.autoSave));
        AwaitMission(after: player);
        Assert.Equal((missions[0], missions[0].timeLimitedMonthCount - 1), (Tasks.selectedMissionData, Tasks.MissionMonthsLeft));

        // What is told after loading would stand before the victory.
        Run(2);
        UIPopupController.CloseAllPopUp();
        foreach (var rebels in Tasks.playerMission[0].rebelsCountries.ToList())
            Get<ICountryAIService>().DeleteCountryAI(rebels.CountryIndex);
        BeginMonth();
        Run(1);
        Press(PopUp<MissionWonPopUp>().AcceptButton);
        Assert.True(GameLoop.StepUntil(() => Scenes.ActiveName == "MenuScene", 20));
        Run(3);

        Begin(missions[1]);
        Assert.Equal((true, missions[1], 1, false), (Tasks.isScenario, Tasks.selectedMissionData, Tasks.playerMission.Count, Tasks.playerMission[0].isDone));
        Assert.Equal([MissionStep.Won, MissionStep.Next], Get<ISaveLoadService>().GetRoad(Get<IStaticDataService>().ContinentsCampaignData[0].campaignDatas[0].countryCompaignDatas[0]).Take(2));
    }

    [Fact]
    public void A_progress_file_that_is_cut_off_is_set_aside_and_one_that_cannot_be_written_is_no_victory_stored()
    {
        var folder = Directory.CreateDirectory(Path.Combine(Folders.Persistent, "Save")).FullName;
        var file = Path.Combine(folder, "\u0421ampaignData.json");
        File.WriteAllText(file, "{\"missionList\":[{\"missionId\":\"0.172.0\",\"isDo");
        StartToMenu();
        var country = Get<IStaticDataService>().ContinentsCampaignData[0].campaignDatas[0].countryCompaignDatas[0];

        Assert.Equal(MissionStep.Next, Get<ISaveLoadService>().GetRoad(country)[0]);
        Assert.Contains(Directory.GetFiles(folder), path => path != file);
        ExpectErrors("could not be read");

        Directory.Delete(folder, recursive: true);
        File.WriteAllText(folder, "in the way");
        Assert.False(Get<ISaveLoadService>().SaveCampaignProgressionData(country.missionData[0]));
        ExpectErrors("could not be written");
        File.Delete(folder);
    }

    [Fact]
    public void An_enemy_whom_somebody_else_destroys_is_beaten_all_the_same()
    {
        StartToMenu();
        var player = Begin(Write(
            [
                new() { missionTaskid = "land", missionType = MissionType.ConquireCountries, conquireCountries = [Spain] },
                new() { missionTaskid = "army", missionType = MissionType.EnemyArmyDestroy, enemCountryIndex = Spain, needEnemyArmyUnitTypeDestroy = ArmyUnitType.Tank, needEnemyArmyDestroyCpunt = 1 },
                Resource(500),
            ]));
        PutArmy(ComputerCountry(Spain));
        BeginMonth();
        Assert.DoesNotContain(Tasks.playerMission, goal => goal.isDone);
        Assert.Equal([ComputerCountry(Spain).provinces.Count, 1, null], Tasks.playerMission.Select(goal => goal.Remaining));

        Get<ICountryAIService>().DeleteCountryAI(Spain);
        BeginMonth();

        Assert.Equal([true, true, false], Tasks.playerMission.Select(goal => goal.isDone));
        Assert.True(player.isGamePlaying);
    }

    [Fact]
    public void Of_two_friends_to_be_won_the_page_names_the_one_that_is_left()
    {
        StartToMenu();
        var player = Begin(Write([new() { missionTaskid = "friends", missionType = MissionType.Alliance, allianceWithCountries = [Spain, Poland] }]));
        player.diplomaticReletions.SignAlliance(Spain, 0);
        var window = Window<TaskWindow>();
        window.Open();
        Assert.EndsWith("still left: <color=#FFEFAF>Poland</color>", Assert.Single(window.Mission!.Goals).Line.Text);
        window.Mission.LinkButton.Press();
        Run(2);
        Assert.InRange(player.map.Camera.Centre.KmTo(player.map.GetCountry(Poland)!.Centroid), 0, 200);
    }

    [Fact]
    public void Of_land_that_is_all_occupied_the_page_says_that_only_a_peace_is_missing()
    {
        StartToMenu();
        var player = Begin(Write(
            [
                new() { missionTaskid = "country", missionType = MissionType.ConquireCountries, conquireCountries = [Spain] },
                new() { missionTaskid = "land", missionType = MissionType.ExpansionProvinces, provincesNeedToExpand = [3626, 3627] },
            ]));
        foreach (var province in ComputerCountry(Spain).provinces)
            player.occupiedProvinces.Take(province, player.map.Game!);
        var window = Window<TaskWindow>();
        window.Open();
        Assert.All(window.Mission!.Goals, goal => Assert.EndsWith("now demand them in a peace treaty.", goal.Line.Text));
    }

    [Fact]
    public void A_harbour_won_in_a_peace_is_held_as_well_as_an_occupied_one()
    {
        StartToMenu();
        var harbours = Enumerable.Range(3626, 3).ToList();
        var player = Begin(Write([new() { missionTaskid = "sea", missionType = MissionType.OccupationProvinces, enemyCountryIndex = Spain, provincesNeedToOccupied = harbours }, Resource(500)]));
        player.map.TransferProvince(harbours[0], Italy);
        player.occupiedProvinces.Take(player.map.Provinces[harbours[1]], player.map.Game!);
        BeginMonth();

        var goal = Tasks.playerMission[0];
        Assert.Equal((false, 1, harbours[2]), (goal.isDone, goal.Remaining, Assert.Single(goal.OpenLand).Index));

        player.occupiedProvinces.Take(player.map.Provinces[harbours[2]], player.map.Game!);
        BeginMonth();
        Assert.True(goal.isDone);
    }

    [Theory]
    [InlineData(MissionType.ExpansionProvinces, 1)]
    [InlineData(MissionType.ConquireCountries, 3)]
    [InlineData(MissionType.Sovrath, 2)]
    [InlineData(MissionType.Resource, 0)]
    public void A_peace_begins_with_a_demand_for_the_land_that_the_mission_needs(MissionType type, int expected)
    {
        StartToMenu();
        var goal = new MissionTaskData { missionTaskid = "land", missionType = type, conquireCountries = [Spain], provincesNeedToExpand = [3627] };
        var player = Begin(Write([goal, Resource(5000)]));
        goal.needProvinceTotalCount = player.provinces.Count + 2;
        Get<IDiplomacyService>().DeclareWar(Italy, Spain, isAbleToCallAlliance: false);
        foreach (var province in Enumerable.Range(3626, 3))
            player.occupiedProvinces.Take(player.map.Provinces[province], player.map.Game!);
        var window = Window<PiecePropositionWindow>();

        window.Open(ComputerCountry(Spain));

        Assert.Equal(expected, window.DemandProvinces.Chosen.Count);
        Assert.Equal(type == MissionType.ExpansionProvinces, window.DemandProvinces.Chosen is [{ Index: 3627 }]);
    }

    private static MapGameController Begin(MissionData mission)
    {
        Get<IGameFactory>().MenuSceneController!.StartScenarioGame(mission);
        return AwaitMission(after: null);
    }

    private static MapGameController AwaitMission(MapGameController? after)
    {
        var factory = Get<IGameFactory>();
        Assert.True(GameLoop.StepUntil(() => factory.MapGameController is { IsWorldComplete: true } player && player != after, 30));
        return factory.MapGameController!;
    }

    private static MissionTaskData Resource(int money) => new()
    {
        missionTaskid = "money",
        missionType = MissionType.Resource,
        resourceNeedList = [new() { resourceType = ResourceType.Money, needResourceCount = money }],
    };

    private static MissionData Write(List<MissionTaskData> goals, int year = 2025, Action<StartCountryData>? start = null, int months = 0, string id = "test")
    {
        var mission = new MissionData
        {
            countryIndex = Italy,
            missionId = id,
            missionWinData = goals,
            xP = 30,
            startDay = 1,
            startMonth = 3,
            startYear = year,
            timeLimited = months > 0,
            timeLimitedMonthCount = months,
            startPlayerData = new StartCountryData { countryIndex = Italy, money = 120, stability = 70, recruit = 3, power = 40, isStartTehnologies = true },
        };
        start?.Invoke(mission.startPlayerData);
        return mission;
    }
}
