namespace Kestrava.Game.Map;

/// <summary>What can be done with a slot of a province. Saves keep the numbers.</summary>
public enum BuildingSlotState
{
    /// <summary>The province is not yet developed enough.</summary>
    Locked,

    /// <summary>Offered for purchase.</summary>
    Selling,

    /// <summary>Bought and empty.</summary>
    Free,

    /// <summary>Holds a finished building.</summary>
    Builded,

    /// <summary>Work goes on in it.</summary>
    BuildingConstructionState,

    /// <summary>Waits until the work in another slot is done.</summary>
    BuildQueue,

    /// <summary>The next one that the development of the province will open.</summary>
    Developing,
}
