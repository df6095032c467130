using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>Tells the main screen what has changed at once, without waiting for the month to turn.</summary>
public sealed partial class MapGameController
{
    /// <summary>Raised with all that the country suffers from now.</summary>
    public EventList<IReadOnlyList<AlarmType>> OnAlarms { get; } = new();

    /// <summary>Raised with the missile that has just struck, anywhere in the world.</summary>
    public EventList<NuclearMissileType> OnNuclearImpact { get; } = new();
}
