using Kestrava.Engine;

namespace Kestrava.Game.Map;

/// <summary>Something that lies on the map over the land. The map lists it from its first moment to its last.</summary>
public abstract class MapItem : Component
{
    /// <summary>The map it lies on; nothing when it was made without one.</summary>
    protected WorldMap? Map { get; private set; }

    protected override void OnCreated()
    {
        Map = WorldMap.Current;
        Map?.Add(this);
    }

    protected override void OnDestroyed() => Map?.Remove(this);
}
