using Kestrava.Engine;

namespace Kestrava.Game.Map;

/// <summary>Something that lies on the map over the land. The map lists it from its first moment to its last.</summary>
public abstract class MapItem : Component
{
    /// <summary>The map it lies on; nothing when it was made without one.</summary>
    protected WorldMap? Map { get; private set; }

    /// <summary>Takes the item off the map until it is needed again.</summary>
    internal void PutAside()
    {
        Owner.SetActive(false);
        Map?.Remove(this);
        Forget();
    }

    /// <summary>Puts the item back on the map, as if it had just been made.</summary>
    internal void TakeUp()
    {
        BeginAnew();
        Map?.Add(this);
        Owner.SetActive(true);
    }

    /// <summary>Whoever is put aside must not bring anything of the past with him. What is set at each new use can stay.</summary>
    protected virtual void Forget()
    {
    }

    protected override void OnCreated()
    {
        Map = WorldMap.Current;
        Map?.Add(this);
    }

    protected override void OnDestroyed() => Map?.Remove(this);
}
