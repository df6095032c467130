using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Saving;

namespace Kestrava.Game.Tasks;

/// <summary>The optional goals that the player may take on for a reward.</summary>
public interface ITaskService : IPlayedService
{
    /// <summary>All tasks: those that run first.</summary>
    IReadOnlyList<TaskRewarded> playerActiveTaskRewarded { get; }

    /// <summary>Told how many tasks run whenever anything about the tasks has changed.</summary>
    Action<int>? OnUpdateActiveTaskCount { get; set; }

    /// <summary>Told with it whether a reward waits.</summary>
    Action<bool>? OnHasDoneTask { get; set; }

    /// <summary>Gives the game that begins its first tasks. A saved game then puts its own in their place.</summary>
    void Init(GameWorld world);

    /// <summary>Goes on with the tasks of a saved game. If it has none, the first tasks stay.</summary>
    void InitFromSave(TaskMissionSaveData data);

    /// <summary>Copies, which may be written while the game goes on.</summary>
    List<TaskRewardedSaveData> GetTaskRewardedSaveData();

    /// <summary>Lets a task go that has ended, and sees to it that there is something left to do.</summary>
    void CompletedTask(TaskRewarded task);

    /// <summary>Puts those that run first and tells how things stand.</summary>
    void UpdateActiveTaskCount();
}
