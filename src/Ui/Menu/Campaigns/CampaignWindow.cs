using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Tasks;
using Kestrava.Ui.Tasks;

namespace Kestrava.Ui.Menu;

/// <summary>The road of a country through a campaign. Each of its missions can be begun at any time.</summary>
public sealed partial class CampaignWindow : Component
{
    private const float LongestDetour = 3;

    private GameServices _services = null!;
    private bool _isStarting;

    // Kept while the menu stands, so that the player finds his country again.
    private int? _selectedCampaignCountry;

    public CampaignWindow()
    {
        Countries = new RowList<CountryCampaignUI>(this);
        Missions = new RowList<MissionSlotUI>(this);
        StartMissionButton = new AnimatedButton(this, StartMission);
    }

    public RowList<CountryCampaignUI> Countries { get; }

    public RowList<MissionSlotUI> Missions { get; }

    public AnimatedButton StartMissionButton { get; }

    [ObservableProperty]
    public partial string CampaignName { get; private set; } = "";

    [ObservableProperty]
    public partial MissionSlotUI? SelectedMission { get; private set; }

    /// <summary>The way from each mission to the next: by sea where ships can go it.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<IReadOnlyList<MapPoint>> Road { get; private set; } = [];

    /// <summary>The missions lie on the map behind the window.</summary>
    [ObservableProperty]
    public partial bool IsOnMap { get; private set; }

    private MenuSceneController Menu => _services.GameFactory.MenuSceneController!;

    public void Init(GameServices services) => _services = services;

    public void OpenCampaignWindow(CampaignData campaign)
    {
        CampaignName = campaign.campaignName[Languages.OfPlayer];
        Countries.Fill(campaign.countryCompaignDatas, (row, country) =>
        {
            var config = _services.StaticData.GetCountryConfigStatic(country.countryIndex);
            row.Init(country, config.ShownName, _services.StaticData.GetImage(SpriteCategory.Flag, config.FlagKey), _services.SaveLoad.GetRoad(country), SelectCountry);
        });
        if (Countries.Count > 0)
            SelectCountry(Countries[Math.Min(_selectedCampaignCountry ?? FindLastCountry(), Countries.Count - 1)]);
    }

    /// <summary>Shows the missions on the map of their time.</summary>
    public void ShowOnMap()
    {
        IsOnMap = true;
        ShowMission();
    }

    public void LeaveMap()
    {
        if (!IsOnMap)
            return;
        IsOnMap = false;
        Menu.Map.LeaveStory();
    }

    private void SelectCountry(CountryCampaignUI row)
    {
        _selectedCampaignCountry = Countries.IndexOf(row);
        Countries.Selected = row;
        var missions = row.Country.missionData;
        var map = WorldMap.Current!;
        Missions.Fill(missions.Zip(row.Road), (slot, mission) => slot.Init(
            mission.First,
            mission.Second,
            [.. mission.First.missionWinData.Select(goal => GoalLine.Of(goal, map, _services.StaticData))],
            FindTroops(mission.First, map),
            SelectMission));
        Road = [.. Missions.Zip(Missions.Skip(1)).Select(leg => FindWay(leg.First.Place, leg.Second.Place))];
        if (Missions.Count > 0)
            SelectMission(FindNextMission());
    }

    /// <summary>The country whose mission was played last, else the first.</summary>
    private int FindLastCountry() => Math.Max(0, Countries.ToList().FindIndex(row => row.Country.missionData.Exists(IsLastPlayed)));

    /// <summary>The mission that was played last or, if it is won, the next one that is not.</summary>
    private MissionSlotUI FindNextMission() =>
        Missions.SkipWhile(slot => !IsLastPlayed(slot.Mission)).FirstOrDefault(slot => !slot.IsWon)
        ?? Missions.FirstOrDefault(slot => slot.IsNext)
        ?? Missions[0];

    private bool IsLastPlayed(MissionData mission) => mission.missionId == _services.Tasks.LastMissionId;

    /// <summary>Where the player's troops stand, so that missions without another place do not hide each other.</summary>
    private static MapPoint FindTroops(MissionData mission, WorldMap map) => mission.startPlayerData.startArmyUnitDatas is [var first, ..]
        ? map.Provinces[first.provincePositionIndex].Centre
        : map.GetCountry(mission.countryIndex)!.MainlandBox.Centre;

    private static IReadOnlyList<MapPoint> FindWay(MapPoint from, MapPoint to) =>
        WorldMap.Current!.Shapes.FindSeaRoute(from, to) is { } route && route.LengthKm < LongestDetour * from.KmTo(to) ? [from, .. route.Points, to] : [from, to];

    private void SelectMission(MissionSlotUI slot)
    {
        Missions.Selected = slot;
        SelectedMission = slot;
        if (IsOnMap)
            ShowMission();
    }

    private void ShowMission()
    {
        if (SelectedMission is not { } slot)
            return;
        var mission = slot.Mission;
        var period = _services.StaticData.GetPeriod(_services.StaticData.GetPeriodOf(mission.startYear))!;
        Menu.Map.ShowStory(period, mission.countryIndex, FindPartners(mission), Missions.Select(each => each.Place));
    }

    /// <summary>Whoever has a part in the mission besides the player.</summary>
    private static HashSet<int> FindPartners(MissionData mission) =>
    [
        .. mission.allianceCountriesStartData.Concat(mission.enemyCountriesStartData).Select(start => start.countryIndex),
        .. mission.missionWinData.SelectMany(goal => goal.allianceWithCountries.Concat(goal.conquireCountries).Concat(goal.needCountriesAlive).Append(goal.enemCountryIndex).Append(goal.enemyCountryIndex)),
    ];

    private void StartMission()
    {
        Log.Info("StartMission");
        // A second press must not begin it twice.
        if (SelectedMission is not { } slot || _isStarting)
            return;
        _isStarting = true;
        StartRoutine(StartBehindCurtain(slot.Mission));
    }

    private IEnumerator<Wait> StartBehindCurtain(MissionData mission)
    {
        yield return Wait.EndOfFrame;
        Menu.StartScenarioGame(mission);
        _isStarting = false;
    }
}
