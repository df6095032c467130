using Kestrava.Game.Map;

namespace Kestrava.Game.Saving;

/// <summary>Writes the running game down. Nothing in the record is shared with the game, which goes on while the file is written.</summary>
public static class GameSnapshot
{
    public static MapData Take(MapGameController player) => throw new NotImplementedException();
}
