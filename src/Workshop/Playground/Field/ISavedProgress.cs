using Kestrava.Game.Saving;

namespace Kestrava.Workshop.Playground;

/// <summary>Takes up what was saved of it.</summary>
public interface ISavedProgressReader
{
    void LoadProgress(PlayerProgress progress);
}

/// <summary>Writes itself into what is saved, too.</summary>
public interface ISavedProgress : ISavedProgressReader
{
    void UpdateProgress(PlayerProgress progress);
}
