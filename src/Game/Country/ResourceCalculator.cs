using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Country;

public sealed class ResourceCalculator(
    IGameData gameData,
    IStaticDataService staticData,
    ICountryAIService countryAI,
    IBuildingsService buildings,
    IDiplomacyService diplomacy,
    ISaveLoadService saveLoad) : IResourceCalculator;
