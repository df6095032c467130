using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Online;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tasks;

/// <summary>The goals of a mission of the campaign, and its end.</summary>
public sealed partial class TaskService
{
    private static readonly LocalizedText _timeMissionOutString = new("mission.timeOut");
    private static readonly LocalizedText _winTitleString = new("mission.won");
    private static readonly LocalizedText _winDescribtionString = new("mission.completed");
    private static readonly LocalizedText _notStoredString = new("mission.notStored");

    private const string LastMissionKey = "LastMission";

    private readonly List<Mission> _missions = [];

    public bool isScenario { get; private set; }

    public bool IsMissionWon => isScenario && _missions.Count == 0;

    public MissionData? selectedMissionData { get; set; }

    public string LastMissionId => Preferences.GetString(LastMissionKey);

    public IReadOnlyList<Mission> playerMission => _missions;

    public int? MissionMonthsLeft => isScenario && selectedMissionData is { timeLimited: true } mission ? Mission.GetMonthsLeft(mission, _world!.Time) : null;

    public Mission? GetMission(MissionType missionType) => _missions.Find(goal => goal.missionType == missionType);

    public void StartMission(MissionData mission)
    {
        var friends = mission.isPlayerAlliance ? mission.allianceCountriesStartData : [];
        var enemies = mission.isEnemy ? mission.enemyCountriesStartData : [];
        foreach (var start in friends.Concat(enemies))
            _world!.Countries.GetCountryAI(start.countryIndex)?.InitMissionStartSettings(start);
        SetGoals(mission, []);
    }

    public void CheckCompletedAllMissions()
    {
        if (!isScenario || _missions.Count == 0 || !_missions.TrueForAll(goal => goal.IsMet))
            return;
        var mission = selectedMissionData!;
        FirebaseInit.FinishCampaignMission(mission);
        ClearGoals();

        // Before the player has read it: he may close the game instead.
        var isStored = _world!.SaveLoad.SaveCampaignProgressionData(mission);
        _world.GameData.ChangeExperience(mission.xP, true);
        ShowVictory(mission, isStored);
    }

    public void ShowVictory(MissionData mission, bool isStored) =>
        UIPopupController.ShowMissionWon(
            new PopUpMessage(_winTitleString[Languages.OfPlayer], Describe(mission, isStored)) { Informative = true, AcceptAction = MissionsCompletedAccept },
            Speaker.Of(_world!.StaticData.TutorialConfigData.leo),
            mission,
            FindRoad(mission));

    public void MissionTimeIsOut(string describtion) => TellLoss($"{_timeMissionOutString[Languages.OfPlayer]}\n{describtion}");

    public void TellLoss(string describtion) => UIPopupController.ShowImagePopUp(
        new PopUpMessage(selectedMissionData!.missionName[Languages.OfPlayer], describtion) { Informative = true, Tone = NewsTone.Bad },
        selectedMissionData.evening);

    /// <summary>The player has read that he has won.</summary>
    private void MissionsCompletedAccept()
    {
        UIPopupController.CloseAllPopUp();
        _world?.Player.FinishMission();
    }

    private static string Describe(MissionData mission, bool isStored)
    {
        var language = Languages.OfPlayer;
        var text = $"{_winDescribtionString[language]} {mission.missionName[language]}";
        return isStored ? text : $"{text}\n{_notStoredString[language]}";
    }

    private IReadOnlyList<MissionStep> FindRoad(MissionData mission) => _world!.StaticData.ContinentsCampaignData
        .SelectMany(continent => continent.campaignDatas)
        .SelectMany(campaign => campaign.countryCompaignDatas)
        .Where(country => country.missionData.Contains(mission))
        .Select(_world.SaveLoad.GetRoad)
        .FirstOrDefault([]);

    /// <summary>A mission that no longer exists goes on as a plain game.</summary>
    private void RestoreMission(TaskMissionSaveData data)
    {
        if (data.isScenario && _world!.StaticData.FindMission(data.missionInProggressId) is { } mission)
            SetGoals(mission, data.missionTaskStatusDatas);
    }

    private void SetGoals(MissionData mission, IReadOnlyList<MissionTaskStatusData> saved)
    {
        ClearMission();
        isScenario = true;
        selectedMissionData = mission;
        Preferences.SetString(LastMissionKey, mission.missionId);
        _missions.AddRange(mission.missionWinData.Select(goal => new Mission(_world!, mission, goal)));
        foreach (var goal in _missions)
            goal.StartMission(saved.FirstOrDefault(status => status.missionTaskId == goal.id));
    }

    private void ClearMission()
    {
        ClearGoals();
        isScenario = false;
    }

    private void ClearGoals()
    {
        foreach (var goal in _missions)
            goal.Clear();
        _missions.Clear();
    }
}
