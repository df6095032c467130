using Kestrava.Game.Tasks;

namespace Kestrava.Game.Saving;

/// <summary>What the player is asked to do.</summary>
public sealed class TaskMissionSaveData
{
    /// <summary>The game is a mission of the campaign.</summary>
    public bool isScenario;
    public string missionInProggressId = "";
    public List<MissionTaskStatusData> missionTaskStatusDatas = [];

    /// <summary>The optional goals, those that run first.</summary>
    public List<TaskRewardedSaveData> playerActiveTaskRewarded = [];
}

public sealed class MissionTaskStatusData
{
    public string missionTaskId = "";
    public bool isDone;

    /// <summary>The movements that the goal is about, and the states that some of them have founded.</summary>
    public List<int> rebels = [];
}
