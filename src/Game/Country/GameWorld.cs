using Kestrava.Game.Ai;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Country;

/// <summary>What countries and provinces live in: the map, the player and the services of the running game.</summary>
public sealed record GameWorld(
    WorldMap Map,
    MapGameController Player,
    ICountryAIService Countries,
    IGameFactory GameFactory,
    IResourceCalculator ResourceCalculator,
    IDiplomacyService Diplomacy,
    IStaticDataService StaticData,
    ITimeService Time,
    IBuildingsService Buildings,
    IGameData GameData,
    IAISettingsService AISettings,
    ITutorialService Tutorial,
    IMessegesService Messeges);
