using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Saving;
using Kestrava.Game.Startup;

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

    /// <summary>The game is a mission of the campaign.</summary>
    bool isScenario { get; }

    /// <summary>All goals are reached, and the player reads of it. The game ends with that.</summary>
    bool IsMissionWon { get; }

    /// <summary>The mission that is played; in the menu, the one that was begun last.</summary>
    MissionData? selectedMissionData { get; set; }

    /// <summary>The mission that was played last, also in an earlier run of the program; empty if there is none.</summary>
    string LastMissionId { get; }

    /// <summary>The goals of the mission.</summary>
    IReadOnlyList<Mission> playerMission { get; }

    /// <summary>The months that are left for the mission; nothing without a deadline.</summary>
    int? MissionMonthsLeft { get; }

    /// <summary>Gives the game that begins its first tasks. A saved game then puts its own in their place.</summary>
    void Init(GameWorld world);

    /// <summary>Goes on with the tasks of a saved game. If it has none, the first tasks stay.</summary>
    void InitFromSave(TaskMissionSaveData data);

    /// <summary>A copy, which may be written while the game goes on.</summary>
    TaskMissionSaveData GetSaveData();

    /// <summary>Puts the other countries of the mission where it wants them, and sets the player its goals.</summary>
    void StartMission(MissionData mission);

    /// <summary>The first goal of the type, or nothing.</summary>
    Mission? GetMission(MissionType missionType);

    /// <summary>Ends the mission if all its goals are met.</summary>
    void CheckCompletedAllMissions();

    /// <summary>Tells the player how his story has ended, and takes him back to the menu.</summary>
    /// <param name="isStored">The victory will be remembered.</param>
    void ShowVictory(MissionData mission, bool isStored);

    /// <summary>Tells the player that a goal was not met in time.</summary>
    void MissionTimeIsOut(string describtion);

    /// <summary>Tells the player that a goal can't be met any more.</summary>
    void TellLoss(string describtion);

    /// <summary>Lets a task go that has ended, and sees to it that there is something left to do.</summary>
    void CompletedTask(TaskRewarded task);

    /// <summary>The player has raised a unit, won a battle or ordered a building.</summary>
    /// <param name="target">The number of the unit's model or of the kind of building.</param>
    /// <param name="place">The province of the building.</param>
    void NoteDeed(TaskType type, int target = 0, int place = 0);

    /// <summary>What nobody can do any more, or need not, gives way to another task of its type.</summary>
    void ReplacePointless();

    /// <summary>Puts those that run first and tells how things stand.</summary>
    void UpdateActiveTaskCount();
}
