namespace Kestrava.Game.Core;

/// <summary>Holds the progress record of the running game.</summary>
public interface IPersistentProgressService : IService
{
    PlayerProgress? Progress { get; set; }
}

public sealed class PersistentProgressService : IPersistentProgressService
{
    public PlayerProgress? Progress { get; set; }
}

/// <summary>How far the running game has come.</summary>
public sealed class PlayerProgress;
