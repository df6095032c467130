using Kestrava.Engine;
using Kestrava.Game.Military;

namespace Kestrava.Game.Map;

/// <summary>What a war on the map needs all the time. Armies are never given back.</summary>
public sealed class MapPools(SceneObject map)
{
    public Pool<LandArmy> LandArmies { get; } = new();

    public Pool<AirplaneBase> AirGroups { get; } = new();

    public Pool<ShipBase> Fleets { get; } = new();

    public Pool<Bomb> Bombs { get; } = new();

    public Pool<MissileFlight> Missiles { get; } = new(map);

    public Pool<MapBlast> Blasts { get; } = new(map);

    /// <summary>Makes the first ones in advance.</summary>
    public void Prepare()
    {
        LandArmies.Prepare(1);
        AirGroups.Prepare(1);
        Fleets.Prepare(1);
        Bombs.Prepare(3);
        Missiles.Prepare(1);
        Blasts.Prepare(1);
    }
}
