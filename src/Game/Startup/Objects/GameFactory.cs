using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Startup;

public sealed partial class GameFactory(GameServices services, GameStateMachine stateMachine) : IGameFactory
{
    private readonly PoliticPersonGenerator _politicPersonGenerator = new(services.StaticData, services.GameData);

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
        WorldMap.Current!.Pools.Prepare();
        MapGameController = services.Assets.Instantiate("PlayerCountry/MapGameController").GetComponent<MapGameController>()!;
        MapGameController.Constructs(services);
        return MapGameController;
    }

    public MenuSceneController CreateMenuSceneController()
    {
        MenuSceneController = services.Assets.Instantiate("UI/MenuSceneController").GetComponent<MenuSceneController>()!;
        MenuSceneController.Init(services, StateMachine);
        return MenuSceneController;
    }

    public PoliticPerson CreateRandomPoliticPerson(
        MinistryType specialization, bool isPremium, GovernmentType governmentType, int year, int month, CountryConfig country) =>
        _politicPersonGenerator.Generate(specialization, isPremium, governmentType, year, month, country);
}
