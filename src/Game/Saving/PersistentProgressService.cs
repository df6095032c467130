using Kestrava.Game.Startup;

namespace Kestrava.Game.Saving;

/// <summary>Holds the state of the running game as it was last loaded or saved. The file of that save may still be written from it.</summary>
public interface IPersistentProgressService : IPlayedService
{
    PlayerProgress? Progress { get; set; }
}

public sealed class PersistentProgressService : IPersistentProgressService
{
    public PlayerProgress? Progress { get; set; }

    public void Clear() => Progress = null;
}
