using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Tasks;

/// <summary>An optional goal of the player's country with a time limit and a reward.</summary>
public sealed partial class TaskRewarded(GameWorld world, TaskRewardedSaveData data)
{
    private const int MonthsAfterDecline = 12;

    private static readonly LocalizedText _missionTitle = new("task.title");
    private static readonly LocalizedText _timeMissionOutString = new("task.timeOut");
    private static readonly LocalizedText _completedMissionString = new("task.completed");
    private static readonly LocalizedText _targetIsGone = new("task.targetGone");

    public TaskType taskType => data.taskType;

    public TaskState taskState => data.taskState;

    public int currentMonth => data.currentMonth;

    public int monthPeriod => data.monthPeriod;

    public IReadOnlyList<ResourceValueSimple> resourceArray => data.resourceArray;

    public int NeedCount => data.needCount;

    /// <summary>How much of the need is met.</summary>
    public int Progress => taskState == TaskState.Done ? data.needCount : Math.Clamp(CountNow(), 0, data.needCount);

    /// <summary>
    /// Its country is gone; or, before the player has taken it on, the stock has grown to its goal or the world has changed
    /// so that nobody would ask for it now.
    /// </summary>
    internal bool IsPointless => taskState switch
    {
        TaskState.Available when taskType == TaskType.Resource => CountNow() >= data.needCount,
        TaskState.Available when taskType == TaskType.Expansion => TargetProvince is not { } province || !TaskService.IsWorthWinning(world.Player, province),
        // The country has lost land since.
        TaskState.Available when taskType == TaskType.Sovrath => data.needCount > TaskService.CountToSovrath(world.Player),
        TaskState.Available when TargetCountry is { } country => !TaskService.Suits(taskType, world.Player, country),
        TaskState.Ongoing => TargetCountry is { } country && world.Countries.GetCountry(country) is null,
        _ => false,
    };

    /// <summary>Nobody wants to be asked again soon.</summary>
    internal bool IsDeclined => data.monthsUntilOffer > 0;

    private bool IsOpen => taskState is TaskState.Available or TaskState.Ongoing;

    /// <summary>Does nothing for a task that has been started before or is gone.</summary>
    public void StartTask()
    {
        if (taskState != TaskState.Available)
            return;
        // What the player had anyway is no deed: something else is asked of him.
        if (!IsPointless)
            data.taskState = TaskState.Ongoing;
        else
            world.Tasks.ReplacePointless();
        world.Tasks.UpdateActiveTaskCount();
    }

    public void Decline() => data.monthsUntilOffer = MonthsAfterDecline;

    public int GetTimeToFinish() => monthPeriod - currentMonth;

    public void GetRewardAndDelete()
    {
        if (taskState != TaskState.Done)
            return;
        ClientMusicPlayer.PlayGetRewardSound();
        world.Player.countryEconomy.Receive(resourceArray);
        DeleteTask();
    }

    public TaskRewardedSaveData GetSaveData() => data.Clone();

    /// <summary>An old save tells by the difference of two sums what the player has done.</summary>
    internal void GoOn()
    {
        if (data.places is not null)
            return;
        data.places = [];
        if (taskType == TaskType.ArmyCreation)
            data.winCount = Math.Max(world.Player.army.CountUnits((ArmyUnit)data.target) - data.startCount, 0);
        else if (taskType == TaskType.BuildBuilding)
            data.places.AddRange(world.Player.provinces.OrderByDescending(IsBuiltIn).Where(HasBuilding).Skip(data.startCount).Select(province => province.Index));
    }

    /// <summary>The player has done something. What the country gets in any other way is no deed of his.</summary>
    internal void NoteDeed(TaskType type, int target, int place)
    {
        if (type != taskType || target != data.target || !IsOpen)
            return;
        if (type != TaskType.BuildBuilding)
            data.winCount++;
        else if (!data.places!.Contains(place))
            data.places.Add(place);
    }

    /// <summary>A month has passed. What is done in the last one counts.</summary>
    internal void CalculateTastPeriod()
    {
        data.monthsUntilOffer = Math.Max(0, data.monthsUntilOffer - 1);
        if (taskState != TaskState.Ongoing)
            return;
        data.currentMonth++;
        CheckTaskCompletition();
        if (taskState == TaskState.Ongoing && GetTimeToFinish() <= 0)
            TimeFinished();
    }

    /// <summary>Tells the player if the goal is met. What he does of his own accord counts before he has taken the task on.</summary>
    /// <param name="enemy">The country on which the player has just declared war. Who is attacked has done nothing for it.</param>
    internal void CheckTaskCompletition(int? enemy = null)
    {
        var isDeed = taskType switch
        {
            // A stock also grows by itself.
            TaskType.Resource => false,
            TaskType.War => enemy == data.target,
            _ => true,
        };
        if (!IsOpen || (taskState == TaskState.Available && !isDeed) || CountNow() < data.needCount)
            return;
        data.taskState = TaskState.Done;
        world.Messeges.CreateMassege(MessegeType.Info, world.Player.CountryIndex, 0, Say(_completedMissionString), noFromCountryName: true, noToCountryName: true);
        ClientMusicPlayer.PlayUpgradeSound();
    }

    /// <summary>Ends a task whose target is gone.</summary>
    internal void GiveUp()
    {
        if (taskState == TaskState.Ongoing)
            Tell(_targetIsGone);
        data.taskState = TaskState.Delete;
    }

    private void TimeFinished()
    {
        Tell(_timeMissionOutString);
        DeleteTask();
    }

    private void DeleteTask()
    {
        data.taskState = TaskState.Delete;
        world.Tasks.CompletedTask(this);
    }

    private void Tell(LocalizedText news) =>
        UIPopupController.ShowSmallPopUp(new PopUpMessage(_missionTitle[Language], Say(news)) { Informative = true });

    private string Say(LocalizedText text) => string.Format(text[Language], describtion);
}
