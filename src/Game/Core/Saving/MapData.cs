namespace Kestrava.Game.Core;

/// <summary>The root of a saved game.</summary>
public sealed class MapData
{
    public PlayerProgress? playerProgress;
}

/// <summary>How far the running game has come.</summary>
public sealed class PlayerProgress;
