using Kestrava.Game.Ai;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Events;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Core;

public sealed class SaveLoadService(
    IGameData gameData,
    ICountryAIService countryAI,
    IPersistentProgressService progress,
    ITaskService tasks,
    IDiplomacyService diplomacy) : ISaveLoadService
{
    public PlayerProgress? LoadProgress() => null;
}
