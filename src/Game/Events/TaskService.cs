using Kestrava.Game.Ai;
using Kestrava.Game.Ai.Planners;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Events;

public sealed class TaskService(
    IStaticDataService staticData,
    IGameData gameData,
    IRandomActionGenerator actionGenerator,
    IDiplomacyService diplomacy,
    ICountryAIService countryAI) : ITaskService;
