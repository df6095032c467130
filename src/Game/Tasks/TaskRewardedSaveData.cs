using Kestrava.Game.Core;

namespace Kestrava.Game.Tasks;

public enum TaskType
{
    Alliance,
    War,
    Expansion,
    Sovrath,
    BuildBuilding,
    ArmyCreation,
    Resource,
    WinBattle,
    TechResearch,
}

public enum TaskState
{
    Available,
    Ongoing,

    /// <summary>The goal is met, the reward waits.</summary>
    Done,

    /// <summary>The task has ended and left the list.</summary>
    Delete,
}

/// <summary>A task in plain figures, as saves keep it.</summary>
public sealed class TaskRewardedSaveData
{
    public TaskType taskType;
    public TaskState taskState;

    /// <summary>What it is about: by its type the index of a country or province, or the number of a building, unit model or resource.</summary>
    public int target;

    /// <summary>How many of it the task asks for.</summary>
    public int needCount;

    /// <summary>Only in old saves: how many there were when the task was made.</summary>
    public int startCount;

    /// <summary>Months since the start.</summary>
    public int currentMonth;

    /// <summary>The months in which it must be done.</summary>
    public int monthPeriod;

    /// <summary>The rewards.</summary>
    public List<ResourceValueSimple> resourceArray = [];

    /// <summary>The battles that the player has won for it, or the units that he has raised.</summary>
    public int winCount;

    /// <summary>The provinces in which the player has ordered the building since the task was made. Old saves have no such list.</summary>
    public List<int>? places;

    /// <summary>The player has declined it: so many months must pass until it is offered again.</summary>
    public int monthsUntilOffer;

    public TaskRewardedSaveData Clone()
    {
        var clone = (TaskRewardedSaveData)MemberwiseClone();
        clone.places = places?.ToList();
        clone.resourceArray = [.. resourceArray.Select(reward => ResourceValueSimple.Of(reward.resourceType, reward.currentValue))];
        return clone;
    }
}
