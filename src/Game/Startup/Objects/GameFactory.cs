using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Startup;

public sealed partial class GameFactory(
    IAssetProvider assets,
    IStaticDataService staticData,
    IGameData gameData,
    IUIFactory uiFactory,
    IResourceCalculator resourceCalculator,
    IDiplomacyService diplomacyService,
    ICountryAIService countryAIService,
    IBuildingsService buildingsService,
    ITutorialService tutorialService,
    IMessegesService messegesService,
    GameStateMachine stateMachine) : IGameFactory
{
    private readonly PoliticPersonGenerator _politicPersonGenerator = new(staticData, gameData);

    public MapGameController? MapGameController { get; private set; }

    public GameStateMachine StateMachine { get; } = stateMachine;

    public MenuSceneController? MenuSceneController { get; private set; }

    public void Cleanup()
    {
        MapGameController = null;
        MenuSceneController = null;
    }

    public MapGameController CreatePlayerCountry()
    {
        MapGameController = assets.Instantiate("PlayerCountry/MapGameController").GetComponent<MapGameController>()!;
        MapGameController.Constructs(
            resourceCalculator,
            gameData,
            diplomacyService,
            countryAIService,
            buildingsService,
            staticData,
            this,
            uiFactory,
            StateMachine,
            tutorialService,
            messegesService);
        return MapGameController;
    }

    public MenuSceneController CreateMenuSceneController()
    {
        MenuSceneController = assets.Instantiate("UI/MenuSceneController").GetComponent<MenuSceneController>()!;
        MenuSceneController.Init(StateMachine, gameData, staticData, tutorialService, uiFactory);
        return MenuSceneController;
    }

    public PoliticPerson CreateRandomPoliticPerson(
        MinistryType specialization, bool isPremium, GovernmentType governmentType, int year, int month, CultureWideListType cultureType) =>
        _politicPersonGenerator.Generate(specialization, isPremium, governmentType, year, month, cultureType);
}
