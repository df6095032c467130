/*
 * Turns the data of a mission and the state of its running goals into text, status and a place to
 * fly to. Refresh rebuilds the goal lines: Describe pairs each goal with its running mission, and
 * AddProgress adds to the text what is still missing. FindPlace then reads those lines to pick a
 * destination for LinkButton. The values are a snapshot, so Refresh has to be called again for
 * progress to show. WorldMap.Current must be set before a page is created, since the constructor
 * already refreshes.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine.Geography;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;
using Kestrava.Game.Tasks;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Tasks;

/// <summary>The mission that is played: its story, its goals and the time that is left.</summary>
public sealed partial class MissionPage : ObservableObject
{
    private const float FlightSeconds = 1.5f;
    private const float FlightZoom = 0.03f;

    private static readonly LocalizedText _monthsLeftString = new("mission.monthsLeft");
    private static readonly LocalizedText _nowYouHave = new("task.nowYouHave");
    private static readonly LocalizedText _stillLeft = new("mission.stillLeft");
    private static readonly LocalizedText _takeInPeace = new("mission.takeInPeace");
    private static readonly LocalizedText _reached = new("mission.reached");
    private static readonly LocalizedText _notResearched = new("province.needTechnology");

    private readonly GameServices _services;
    private readonly MissionData _mission;

    public MissionPage(WindowBase window, MissionData mission, GameServices services)
    {
        (_services, _mission) = (services, mission);
        // The place is looked up at the press and not remembered from Refresh, so an army that has
        // moved since is found where it stands now. The window closes even if there is no place to
        // fly to.
        LinkButton = new AnimatedButton(window, () =>
        {
            if (FindPlace() is { } place)
                Map.FlyTo(place, FlightSeconds, FlightZoom);
            window.Close();
        });
        // Has to come after LinkButton is assigned, because Refresh sets its visibility.
        Refresh();
    }

    public int Year => _mission.startYear;

    public string Name => _mission.missionName[Languages.OfPlayer];

    public string Description => _mission.missionDescribtion[Languages.OfPlayer];

    public Sprite? Picture => _mission.evening;

    /// <summary>What loses the mission.</summary>
    public string Warning => GoalLine.DescribeLoss(_mission);

    [ObservableProperty]
    public partial IReadOnlyList<MissionGoalLine> Goals { get; private set; } = [];

    public bool HasDeadline => _mission.timeLimited;

    public int Months => _mission.timeLimitedMonthCount;

    public string MonthsText => string.Format(_monthsLeftString[Languages.OfPlayer], Months);

    [ObservableProperty]
    public partial int MonthsLeft { get; private set; }

    /// <summary>Flies to the first goal that is still open.</summary>
    public AnimatedButton LinkButton { get; }

    private WorldMap Map => WorldMap.Current!;

    /// <summary>
    /// Goals must be set before FindPlace is asked, because it searches them; in the other order
    /// the button would follow the previous state.
    /// </summary>
    public void Refresh()
    {
        // Without a count of months, or with one below zero, this shows 0.
        MonthsLeft = Math.Max(0, _services.Tasks.MissionMonthsLeft ?? 0);
        Goals = [.. _mission.missionWinData.Select(Describe)];
        LinkButton.IsVisible = FindPlace() is not null;
    }

    /// <summary>
    /// A goal without a running mission of the same id keeps its plain text, gets an empty status,
    /// and counts as neither done nor lost.
    /// </summary>
    private MissionGoalLine Describe(MissionTaskData goal)
    {
        var line = GoalLine.Of(goal, Map, _services.StaticData);
        var running = _services.Tasks.playerMission.FirstOrDefault(running => running.id == goal.missionTaskid);
        return new MissionGoalLine(line with { Text = AddProgress(line.Text, goal, running) }, running);
    }

    /// <summary>Nobody knows by heart how many provinces he has, or how many tanks the enemy.</summary>
    private string AddProgress(string text, MissionTaskData goal, Mission? running) => running switch
    {
        null or { isDone: true } or { isLost: true } or { missionType: MissionType.CountryAlive } => text,
        _ when running.CheckMissionCompleted() => string.Format(_reached[Languages.OfPlayer], text),
        { missionType: MissionType.Sovrath } => string.Format(_nowYouHave[Languages.OfPlayer], text, Map.Game!.Player.provinces.Count),
        { missionType: MissionType.BuildBuilding } when !goal.buildNeedList.TrueForAll(IsResearched) => $"{text}\n{_notResearched[Languages.OfPlayer]}",
        { missionType: MissionType.ConquireCountries or MissionType.ExpansionProvinces } when !running.OpenLand.Any() => string.Format(_takeInPeace[Languages.OfPlayer], text),
        _ when NameOpen(goal, running) is { } open => string.Format(_stillLeft[Languages.OfPlayer], text, open),
        { Remaining: { } remaining } => string.Format(_stillLeft[Languages.OfPlayer], text, remaining),
        _ => text,
    };

    /// <summary>Which of several countries or provinces are left, once the first is won.</summary>
    private string? NameOpen(MissionTaskData goal, Mission running)
    {
        // Pairs the names that are still open with the number the goal asks for. Other kinds of
        // mission get an empty list and 0, which ends in null below.
        var (open, all) = running.missionType switch
        {
            MissionType.Alliance => (running.OpenFriends.Select(country => Map.GetCountry(country)?.Label ?? "").ToList(), goal.allianceWithCountries.Count),
            MissionType.ExpansionProvinces => (running.OpenLand.Select(land => land.name).ToList(), goal.provincesNeedToExpand.Count),
            _ => ([], 0),
        };
        // Names are given only once at least one is won. Of three countries, three open gives
        // null, as 3 < 3 is false, and AddProgress goes on to the remaining amount; two open gives
        // both names. They are escaped because they go into displayed text.
        return open.Count < all ? Texts.Escape(string.Join(Texts.Comma, open)) : null;
    }

    /// <summary>
    /// One province of the player in which the building is open is enough.
    /// </summary>
    private bool IsResearched(BuildNeed need) => Map.Game!.Player.provinces.Any(place => _services.Buildings.IsOpen(place, need.buildingType));

    /// <summary>Armies are shown where they stand now, and of several provinces one that is still missing.</summary>
    private MapPoint? FindPlace()
    {
        // Goals are taken in the order of the mission data, and one without a running mission
        // counts as open too. If none is open, the result is null and Refresh hides the button.
        var open = Goals.FirstOrDefault(goal => goal is { IsDone: false, IsLost: false });
        // Each kind first looks for a living target: an army of the rebels, the first enemy army
        // to be destroyed, the mainland of the first missing ally, or the first open province.
        // Where there is none, the fixed place of the goal line is used.
        return open?.Running switch
        {
            { missionType: MissionType.BeatRebel } running => running.rebelsCountries.Select(FindRebels).FirstOrDefault(place => place is not null) ?? open.Line.Place,
            { missionType: MissionType.EnemyArmyDestroy } running => running.needEnemyArmyDestroyList.FirstOrDefault()?.Position ?? open.Line.Place,
            { missionType: MissionType.Alliance } running => running.OpenFriends.Select(country => Map.GetCountry(country)?.MainlandBox.Centre).FirstOrDefault() ?? open.Line.Place,
            { } running => running.OpenLand.FirstOrDefault()?.Centre ?? open.Line.Place,
            _ => open?.Line.Place,
        };
    }

    /// <summary>
    /// Null when these rebels have no land army, so that FindPlace goes on to the next rebel
    /// country.
    /// </summary>
    private static MapPoint? FindRebels(CountryAI rebels) => rebels.army.LandArmy.FirstOrDefault()?.Position;
}

/// <summary>A goal of the running mission, and how it stands.</summary>
public sealed record MissionGoalLine(GoalLine Line, Mission? Running)
{
    private static readonly LocalizedText _doneString = new("mission.done");
    private static readonly LocalizedText _ongoingString = new("mission.ongoing");
    private static readonly LocalizedText _lostString = new("mission.lost");

    /// <summary>
    /// False without a running mission, as is IsLost; Status relies on both to tell a finished goal
    /// from one still under way.
    /// </summary>
    public bool IsDone => Running is { isDone: true };

    public bool IsLost => Running is { isLost: true };

    /// <summary>Amounts stand on the main screen all the time.</summary>
    public string Status => Running?.missionType switch
    {
        null => "",
        MissionType.Resource or MissionType.ArmyCreation or MissionType.HoldProvinces when !IsDone && !IsLost => "",
        _ => (IsDone ? _doneString : IsLost ? _lostString : _ongoingString)[Languages.OfPlayer],
    };
}
