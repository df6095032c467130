using Kestrava.Game.Core;
using Kestrava.Game.Military;

namespace Kestrava.Game.Tactical;

/// <summary>The forces that one side brings to a battle. What its units lose on the board, they have lost.</summary>
/// <param name="LandUnits">In the order in which they take their places.</param>
public sealed record BattleSide(IReadOnlyList<ArmyBaseUnit> LandUnits)
{
    /// <summary>The air group that supports the army; it fights as one plane.</summary>
    public IReadOnlyList<ArmyBaseUnit> Planes { get; init; } = [];

    public Sprite? Flag { get; init; }

    /// <summary>Fresh units that belong to no army.</summary>
    public static BattleSide OfModels(IEnumerable<ArmyStaticData> models) => new([.. models.Select(model => model.armyBaseUnit.Clone())]);
}
