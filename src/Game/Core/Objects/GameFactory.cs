/*
 * Builds the controllers of the map and the menu from prefabs and hands them the services that
 * this factory was given. Each Create method instantiates the prefab, keeps its controller in a
 * property, passes in the dependencies and returns it. The properties stay set until Cleanup or
 * the next creation. Politicians come from a generator that the factory owns.
 */
using Kestrava.Game.Ai;
using Kestrava.Game.Country;
using Kestrava.Game.Country.Persons;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Events;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Tactical;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Core;

public sealed partial class GameFactory(
    IAssetProvider assets,
    IStaticDataService staticData,
    IGameData gameData,
    IUIFactory uiFactory,
    IResourceCalculator resourceCalculator,
    IDiplomacyService diplomacyService,
    ICountryAIService countryAIService,
    IBuildingsService buildingsService,
    IAutoBattleService autoBattleService,
    ITurnBaseService turnBaseService,
    ITutorialService tutorialService,
    IMessegesService messegesService,
    IFogOfWarService fogOfWarService,
    GameStateMachine stateMachine,
    ITaskService taskService,
    ISaveLoadService saveLoadService,
    INotificationService notificationService,
    IRandomGameEvents randomGameEvents) : IGameFactory
{
    private readonly PoliticPersonGenerator _politicPersonGenerator = new(staticData, gameData);

    public MapGameController? MapGameController { get; private set; }

    public GameStateMachine StateMachine { get; } = stateMachine;

    public MenuSceneController? MenuSceneController { get; private set; }

    /// <summary>
    /// Only lets go of the references; nothing is destroyed here. Both properties are null until
    /// the next creation.
    /// </summary>
    public void Cleanup()
    {
        MapGameController = null;
        MenuSceneController = null;
    }

    /// <summary>
    /// The parameter hides the constructor's parameter of the same name, so the controller gets the
    /// caller's state machine, not the one in StateMachine.
    /// </summary>
    public MapGameController CreatePlayerCountry(GameStateMachine stateMachine)
    {
        MapGameController = assets.Instantiate("PlayerCountry/MapGameController").GetComponent<MapGameController>()!;
        // Runs after the property is set: the controller receives this factory, so code reached
        // from here can already find it in MapGameController. The arguments go by position, so
        // their order must match Constructs.
        MapGameController.Constructs(
            resourceCalculator,
            gameData,
            diplomacyService,
            countryAIService,
            buildingsService,
            autoBattleService,
            staticData,
            turnBaseService,
            this,
            uiFactory,
            stateMachine,
            tutorialService,
            messegesService,
            fogOfWarService,
            taskService,
            randomGameEvents);
        return MapGameController;
    }

    public MenuSceneController CreateMenuSceneController(GameStateMachine gameStateMachine)
    {
        // The prefab must carry the component; otherwise the Init call below fails on null.
        MenuSceneController = assets.Instantiate("UI/MenuSceneController").GetComponent<MenuSceneController>()!;
        MenuSceneController.Init(
            gameStateMachine, gameData, staticData, saveLoadService, tutorialService, uiFactory, notificationService);
        return MenuSceneController;
    }

    public PoliticPerson CreateRandomPoliticPerson(
        MinistryType specialization, bool isPremium, GovernmentType governmentType, int year, int month, CultureWideListType cultureType) =>
        _politicPersonGenerator.Generate(specialization, isPremium, governmentType, year, month, cultureType);
}
