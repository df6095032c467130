namespace Kestrava.Game.Military;

/// <summary>What an army does. The order counts: it is free to act in the first two.</summary>
public enum ArmyState
{
    Idle,
    Move,
    Fight,

    /// <summary>It stands in a province to occupy it or to free it.</summary>
    Sediment,
    Escape,
    Construction,
    Dead,
}
