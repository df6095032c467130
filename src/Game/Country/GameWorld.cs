using Kestrava.Game.Map;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Country;

/// <summary>What countries and provinces live in: the services, and the map and the player of the running game.</summary>
public sealed record GameWorld : GameServices
{
    public GameWorld(GameServices services, WorldMap map, MapGameController player)
        : base(services)
    {
        Map = map;
        Player = player;
    }

    public WorldMap Map { get; }

    public MapGameController Player { get; }
}
