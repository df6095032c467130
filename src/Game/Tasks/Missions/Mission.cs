using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Military;
using Kestrava.Game.Saving;

namespace Kestrava.Game.Tasks;

/// <summary>One goal of a mission of the campaign. Once done it stays so.</summary>
public sealed partial class Mission(GameWorld world, MissionData mission, MissionTaskData goal)
{
    private readonly List<CountryAI> _rebels = [];
    private readonly List<CountryAI> _protected = [];

    public string id => goal.missionTaskid;

    public MissionType missionType => goal.missionType;

    public bool isDone { get; private set; }

    /// <summary>Nothing is left to do for it. A country that must live is safe only when the mission is over.</summary>
    public bool IsMet => isDone || missionType == MissionType.CountryAlive && !isLost;

    /// <summary>It can no longer be met. The game goes on.</summary>
    public bool isLost { get; private set; }

    /// <summary>The movements to be beaten. One that has won its own state is beaten only with it.</summary>
    public IReadOnlyList<CountryAI> rebelsCountries => _rebels;

    /// <summary>The enemy's armies that are left to destroy.</summary>
    public IEnumerable<ArmyBase> needEnemyArmyDestroyList => world.Map.MovingObjects.OfType<ArmyBase>().Where(army =>
        army.CountryIndex == goal.enemCountryIndex && army.Dominant?.ArmyUnitType == goal.needEnemyArmyUnitTypeDestroy);

    /// <summary>Begins to watch what the goal is about, in a new or in a saved game.</summary>
    public void StartMission(MissionTaskStatusData? saved = null)
    {
        isDone = saved?.isDone == true && missionType != MissionType.CountryAlive;
        Protect();
        isLost = _protected.Count < (missionType == MissionType.CountryAlive ? goal.needCountriesAlive.Count : 0) || (!isDone && IsTimeOver);
        if (isDone || isLost)
            return;
        foreach (var country in FindRebels(saved))
            Oppose(country);
        foreach (var occasion in Occasions)
            occasion.Add(Look);
        if (mission.timeLimited)
            world.Time.NewMonthEvent.Add(PassMonth);
    }

    /// <summary>Lets go of the game.</summary>
    public void Clear()
    {
        StopLooking();
        foreach (var country in _protected)
            country.OnCountryDie.Remove(Lose);
        _protected.Clear();
    }

    /// <summary>Counted from the first day of the mission, so that loading the game gains no time.</summary>
    public static int GetMonthsLeft(MissionData mission, ITimeService time) =>
        mission.timeLimitedMonthCount - (time.Year - mission.startYear) * 12 - time.Month + mission.startMonth;

    public MissionTaskStatusData ToSaveData() => new()
    {
        missionTaskId = id,
        isDone = isDone,
        rebels = [.. _rebels.Select(country => country.CountryIndex)],
    };

    /// <summary>When it is worth looking again.</summary>
    private IReadOnlyList<EventList> Occasions => missionType switch
    {
        MissionType.Alliance => [world.Diplomacy.OnPlayerAllianceSign],
        MissionType.ConquireCountries => [world.Diplomacy.OnPlayerPeaceSign, world.Time.NewMonthEvent],
        MissionType.ExpansionProvinces or MissionType.Sovrath => [world.Diplomacy.OnPlayerPeaceSign],
        _ => [world.Time.NewMonthEvent],
    };

    /// <summary>Whoever is to be kept alive is lost with his country, not with the time.</summary>
    private bool IsTimeOver => mission.timeLimited && missionType != MissionType.CountryAlive && GetMonthsLeft(mission, world.Time) <= 0;

    private void Look()
    {
        if (!isDone && CheckMissionCompleted())
        {
            isDone = true;
            StopLooking();
            world.Tasks.CheckCompletedAllMissions();
        }
    }

    private void PassMonth()
    {
        Look();
        if (!isDone && IsTimeOver)
        {
            isLost = true;
            StopLooking();
            world.Tasks.MissionTimeIsOut(LossText);
        }
    }

    private string LossText => goal.missionLoseDescribtion[Languages.OfPlayer];

    /// <summary>A country is gone that should have lived.</summary>
    private void Lose()
    {
        if (isLost)
            return;
        isLost = true;
        StopLooking();
        world.Tasks.TellLoss(LossText);
    }

    private void StopLooking()
    {
        foreach (var occasion in Occasions)
            occasion.Remove(Look);
        world.Time.NewMonthEvent.Remove(PassMonth);
        foreach (var country in _rebels)
            country.OnCountryDie.Remove(FollowRebels);
    }

    private void Protect()
    {
        if (missionType != MissionType.CountryAlive)
            return;
        _protected.AddRange(goal.needCountriesAlive.Select(world.Countries.GetCountryAI).OfType<CountryAI>());
        foreach (var country in _protected)
            country.OnCountryDie.Add(Lose);
    }

    private IEnumerable<CountryAI> FindRebels(MissionTaskStatusData? saved)
    {
        if (missionType != MissionType.BeatRebel)
            return [];
        return saved is null
            ? goal.needPeaceInCountriesWhereRebel.SelectMany(world.Countries.GetRebelsIn)
            : saved.rebels.Select(world.Countries.GetCountryAI).OfType<CountryAI>();
    }

    private void Oppose(CountryAI country)
    {
        _rebels.Add(country);
        country.OnCountryDie.Add(FollowRebels);
    }

    /// <summary>A movement has ended: beaten, or in a state of its own that takes its place.</summary>
    private void FollowRebels()
    {
        foreach (var ended in _rebels.Where(country => country.isDie).ToList())
        {
            ended.OnCountryDie.Remove(FollowRebels);
            _rebels.Remove(ended);
            if (ended.Founded is { } state)
                Oppose(state);
        }
        Look();
    }
}
