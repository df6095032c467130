namespace Kestrava.Game.Saving;

/// <summary>What the player is asked to do.</summary>
public sealed class TaskMissionSaveData
{
    /// <summary>The game is a mission of the campaign.</summary>
    public bool isScenario;
    public string missionInProggressId = "";
    public List<MissionTaskStatusData> missionTaskStatusDatas = [];
}

public sealed class MissionTaskStatusData
{
    public string missionTaskId = "";
    public bool isDone;
}
