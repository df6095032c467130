/*
 * Holds the state of the player's country behind ICountry, together with the entry points of the
 * map scene. Constructs must run first, since it supplies the game data that other methods of the
 * class read. The country's parts exist from the start, but get their world only during set-up.
 */
using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Events;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Tactical;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Map;

/// <summary>The player's country and, at once, the driver of the map scene.</summary>
public sealed partial class MapGameController : Component, ICountry
{
    /// <summary>
    /// Null until Constructs has run; the mark only quiets the compiler.
    /// </summary>
    private IGameData _gameData = null!;

    /// <summary>
    /// Remains 0 until set-up takes it from the chosen config; painting the border and finding the
    /// player's relations depend on it.
    /// </summary>
    public int CountryIndex { get; private set; }

    public bool isRebel { get; private set; }

    /// <summary>
    /// Read at each new month: WarMonthCounter grows only while this is true.
    /// </summary>
    public bool IsWar { get; set; }

    public bool isDie { get; private set; }

    /// <summary>
    /// Starts as an empty config rather than null, and set-up replaces it with a copy of the chosen
    /// one.
    /// </summary>
    public CountryConfig countryConfig { get; private set; } = new();

    public CountryEconomy countryEconomy { get; private set; } = new();

    /// <summary>
    /// Set-up looks here for the player's side of a satellite bond.
    /// </summary>
    public DiplomaticReletions diplomaticReletions { get; private set; } = new();

    public Army army { get; private set; } = new();

    public Government government { get; private set; } = new();

    public TechTree techTree { get; private set; } = new();

    public void Constructs(
        IResourceCalculator resourceCalculator,
        IGameData gameData,
        IDiplomacyService diplomacyService,
        ICountryAIService countryAIService,
        IBuildingsService buildingsService,
        IAutoBattleService autoBattleService,
        IStaticDataService staticDataService,
        ITurnBaseService turnBaseService,
        IGameFactory gameFactory,
        IUIFactory uIFactory,
        GameStateMachine stateMachine,
        ITutorialService tutorialService,
        IMessegesService messegesService,
        IFogOfWarService fogOfWarService,
        ITaskService taskService,
        IPersistentProgressService progressService,
        IRandomGameEvents randomGameEvents) => _gameData = gameData;

    /// <summary>Sets the chosen game up and lets it run.</summary>
    public void StartGameLoop(LoadingCurtain curtain, GameRegime gameRegime, MapData? mapData) => curtain.Hide();

    public void DeclareWar(int targetCountryIndex, bool isAbsolutely)
    {
    }

    /// <summary>Takes the map up again after a battle on the grid.</summary>
    public void EnterGameLoopState()
    {
    }
}
