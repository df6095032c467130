using Kestrava.Engine;
using Kestrava.Game.Menu;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Saving;

public sealed partial class SaveLoadService : ISaveLoadService
{
    private readonly IGameData _gameData;
    private readonly IStaticDataService _staticData;
    private readonly IPersistentProgressService _progress;

    public SaveLoadService(IGameData gameData, IStaticDataService staticData, IPersistentProgressService progress)
    {
        _gameData = gameData;
        _progress = progress;
        _staticData = staticData;
        _profileSave = new DebouncedSaveScheduler(1, WriteProfile);
    }

    public ClientPrefs ClientPrefs { get; } = new();

    public PlayerProgress? LoadProgress() => Preferences.GetRecord<PlayerProgress>("Progress");
}
