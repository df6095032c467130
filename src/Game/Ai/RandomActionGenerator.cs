using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Military;
using Kestrava.Game.Startup;
using Kestrava.Game.Tasks;

namespace Kestrava.Game.Ai;

/// <summary>Draws that several subjects share.</summary>
public interface IRandomActionGenerator : IService
{
    /// <summary>One of the models; there must be some.</summary>
    ArmyUnit GetRandomAvailableUnit(IReadOnlyList<ArmyStaticData> availableUnits);

    /// <summary>One of all events of a kind.</summary>
    T GetRandomEvent<T>() where T : struct, Enum;

    /// <summary>A kind of event, each as likely as its weight says.</summary>
    RandomGameEventType GetRandomEventType(int goodWeight, int badWeight, int neutralWeight);

    TaskType GetRandomTaskType();
}

public sealed class RandomActionGenerator : IRandomActionGenerator
{
    public ArmyUnit GetRandomAvailableUnit(IReadOnlyList<ArmyStaticData> availableUnits) => Dice.Rules.Pick(availableUnits).armyUnit;

    public T GetRandomEvent<T>() where T : struct, Enum => Dice.Rules.Pick(Enum.GetValues<T>());

    public RandomGameEventType GetRandomEventType(int goodWeight, int badWeight, int neutralWeight)
    {
        var draw = Dice.Rules.Range(0, goodWeight + badWeight + neutralWeight);
        Log.Info($"Kind of event drawn: {draw}");
        return draw < goodWeight ? RandomGameEventType.Good : draw < goodWeight + badWeight ? RandomGameEventType.Bad : RandomGameEventType.Neutral;
    }

    public TaskType GetRandomTaskType() => Dice.Rules.Pick(Enum.GetValues<TaskType>());
}
