using Kestrava.Game.Ai.Planners;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Ai;

public sealed class CountryAIService(
    IDiplomacyService diplomacy,
    IGameData gameData,
    IStaticDataService staticData,
    IBuildingsService buildings,
    IRandomActionGenerator actionGenerator,
    IMessegesService messeges) : ICountryAIService;
