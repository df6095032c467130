using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>Tells the main screen what has changed at once, without waiting for the month to turn.</summary>
public sealed partial class MapGameController
{
    /// <summary>Raised with all that the country suffers from now.</summary>
    public EventList<IReadOnlyList<AlarmType>> OnAlarms { get; } = new();

    /// <summary>Raised with the kind of a building that has just been finished.</summary>
    public EventList<BuildingType> OnBuildingFinished { get; } = new();

    /// <summary>Raised with the missile that has just struck, anywhere in the world.</summary>
    public EventList<NuclearMissileType> OnNuclearImpact { get; } = new();

    /// <summary>Shows at once what a finished building changes.</summary>
    public void UpdatePlayerStats(BuildingType buildingType) => OnBuildingFinished.Raise(buildingType);
}
