using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tasks;

/// <summary>Keeps the player's tasks: there is always a next one to take on.</summary>
public sealed partial class TaskService : ITaskService
{
    private const int FewestTasks = 4;

    /// <summary>So many months without a running task bring an offer. They need not follow each other.</summary>
    private const int MonthsToOffer = 6;

    private static readonly LocalizedText _newTaskString = new("task.new");

    private readonly List<TaskRewarded> _tasks = [];

    private GameWorld? _world;
    private int _monthWithOutTask;

    public IReadOnlyList<TaskRewarded> playerActiveTaskRewarded => _tasks;

    public Action<int>? OnUpdateActiveTaskCount { get; set; }

    public Action<bool>? OnHasDoneTask { get; set; }

    private bool IsAnyOngoing => _tasks.Exists(task => task.taskState == TaskState.Ongoing);

    public void Init(GameWorld world)
    {
        Clear();
        _world = world;
        world.Time.NewMonthEvent.Add(PassMonth);
        foreach (var treaty in Treaties(world))
            treaty.Add(CheckTasks);
        world.Diplomacy.OnPlayerWarDeclare.Add(NoteWar);
        CreateStartTask();
        UpdateActiveTaskCount();
    }

    public void InitFromSave(TaskMissionSaveData data)
    {
        RestoreMission(data);
        if (data.playerActiveTaskRewarded.Count == 0)
            return;
        _tasks.Clear();
        _tasks.AddRange(data.playerActiveTaskRewarded.Select(task => new TaskRewarded(_world!, task.Clone())).Where(task => task.IsKnown()));
        foreach (var task in _tasks)
            task.GoOn();
        UpdateActiveTaskCount();
    }

    public TaskMissionSaveData GetSaveData()
    {
        var data = new TaskMissionSaveData { playerActiveTaskRewarded = [.. _tasks.Select(task => task.GetSaveData())] };
        if (isScenario)
            (data.isScenario, data.missionInProggressId, data.missionTaskStatusDatas) = (true, selectedMissionData!.missionId, [.. _missions.Select(goal => goal.ToSaveData())]);
        return data;
    }

    public void CompletedTask(TaskRewarded task)
    {
        _tasks.Remove(task);
        // Not every draw finds something to ask for.
        for (var missing = FewestTasks - _tasks.Count; missing > 0; missing--)
            Add(CreateTaskRewarded(Dice.Rules.Pick(_taskTypes.Where(type => !HasOpenTask(type)).ToList())));
        if (!_peacefulTypes.Any(HasOpenTask))
            Add(CreateTaskRewarded(Dice.Rules.Pick(_peacefulTypes)) ?? GetResourcesTaskRewarded());
        UpdateActiveTaskCount();
    }

    public void NoteDeed(TaskType type, int target = 0, int place = 0)
    {
        foreach (var task in _tasks)
            task.NoteDeed(type, target, place);
    }

    public void ReplacePointless()
    {
        foreach (var task in _tasks.Where(task => task.IsPointless).ToList())
        {
            task.GiveUp();
            _tasks.Remove(task);
            Add(CreateTaskRewarded(task.taskType));
        }
    }

    public void UpdateActiveTaskCount()
    {
        var sorted = _tasks.OrderBy(task => task.taskState != TaskState.Ongoing).ToList();
        _tasks.Clear();
        _tasks.AddRange(sorted);
        OnUpdateActiveTaskCount?.Invoke(_tasks.Count(task => task.taskState == TaskState.Ongoing));
        OnHasDoneTask?.Invoke(_tasks.Exists(task => task.taskState == TaskState.Done));
    }

    public void Clear()
    {
        if (_world is { } world)
        {
            world.Time.NewMonthEvent.Remove(PassMonth);
            foreach (var treaty in Treaties(world))
                treaty.Remove(CheckTasks);
            world.Diplomacy.OnPlayerWarDeclare.Remove(NoteWar);
        }
        ClearMission();
        _world = null;
        _tasks.Clear();
        _monthWithOutTask = 0;
    }

    private static EventList[] Treaties(GameWorld world) =>
        [world.Diplomacy.OnPlayerAllianceSign, world.Diplomacy.OnPlayerPeaceSign];

    private void CreateStartTask()
    {
        // A friend can be found anywhere, land only at the border: it is chosen first.
        foreach (var type in _taskTypes.OrderBy(type => type == TaskType.Alliance))
            Add(CreateTaskRewarded(type));
        _tasks.Sort((task, other) => Array.IndexOf(_taskTypes, task.taskType).CompareTo(Array.IndexOf(_taskTypes, other.taskType)));
    }

    private bool HasOpenTask(TaskType type) => _tasks.Exists(task => task.taskType == type && task.taskState != TaskState.Done);

    private void Add(TaskRewarded? task)
    {
        if (task is not null)
            _tasks.Add(task);
    }

    private void NoteWar(int enemy) => CheckTasks(enemy);

    private void CheckTasks() => CheckTasks(enemy: null);

    private void CheckTasks(int? enemy)
    {
        foreach (var task in _tasks)
            task.CheckTaskCompletition(enemy);
        ReplacePointless();
        UpdateActiveTaskCount();
    }

    private void PassMonth()
    {
        foreach (var task in _tasks)
            task.CheckTaskCompletition();
        ReplacePointless();
        if (!IsAnyOngoing && ++_monthWithOutTask == MonthsToOffer)
        {
            _monthWithOutTask = 0;
            StartRandomTask();
        }
        foreach (var task in _tasks.ToList())
            task.CalculateTastPeriod();
        UpdateActiveTaskCount();
    }

    private void StartRandomTask()
    {
        var open = _tasks.FindAll(IsWorthOffering);
        if (open.Count == 0 || _world is { Tutorial.IsTutorial: true })
            return;
        var task = Dice.Rules.Pick(open);
        UIPopupController.ShowTaskPopUp(
            PopUpMessage.Info(_newTaskString[_world!.GameData.gameLanguage]) with
            {
                Informative = false,
                AcceptAction = task.StartTask,
                DeclineAction = task.Decline,
                IsStillMeant = () => IsWorthOffering(task),
            },
            task);
    }

    /// <summary>In peace nobody asks for won battles, though the task stays in the list.</summary>
    private bool IsWorthOffering(TaskRewarded task) => task.taskState == TaskState.Available && !task.IsDeclined
        && (task.taskType != TaskType.WinBattle || Player.IsWar)
        && (!_conquests.Contains(task.taskType) || Player.provinces.All(province => province.HolderIndex == Player.CountryIndex));
}
