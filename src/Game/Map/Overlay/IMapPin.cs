using Kestrava.Engine.Geography;

namespace Kestrava.Game.Map;

/// <summary>A component that is shown above a place of the map and moves with it, such as the panel over an army.</summary>
public interface IMapPin
{
    MapPoint Position { get; }

    /// <summary>The army below whose plate it hangs, wherever that has made way to; nothing for what stands on its place.</summary>
    MovingObject? Bearer => null;
}
