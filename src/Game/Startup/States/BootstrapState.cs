/*
 * Wires the program together before the first scene opens. The constructor fills the registry in
 * AllServices.Container first and adds the later states second, because those are handed the
 * factory, the screen and the map settings out of it. The state machine itself is passed to some
 * services and states, so that they can move the game on from inside. Enter only raises the
 * curtain and asks for the sign-in scene; it builds nothing.
 */
using Kestrava.Engine;
using Kestrava.Game.Ai;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Events;
using Kestrava.Game.Lessons;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Military;
using Kestrava.Game.Online;
using Kestrava.Game.Saving;
using Kestrava.Game.Tasks;

namespace Kestrava.Game.Startup;

/// <summary>
/// The first state. Its constructor registers every service, each with those above it, and makes the states that build
/// on them; entering it opens the sign-in, which leads on to the menu whatever happens there.
/// </summary>
public sealed class BootstrapState : IState
{
    private readonly GameStateMachine _stateMachine;
    private readonly LoadingCurtain _curtain;

    /// <param name="makeScreen">Makes what the player sees, once the services below it stand.</param>
    public BootstrapState(GameStateMachine stateMachine, LoadingCurtain curtain, Func<GameServices, IScreen> makeScreen)
    {
        _stateMachine = stateMachine;
        _curtain = curtain;
        // The two fields above must be set by now: the registration passes on the state machine,
        // and the later states take the curtain too. AddLaterStates has to follow, since it reads
        // the registry that this call fills.
        RegisterServices(makeScreen);
        AddLaterStates();
    }

    public void Enter()
    {
        // The curtain is not hidden in this class, and the load below gets no callback, so the
        // step from the sign-in to the next state is taken elsewhere.
        _curtain.Show();
        Scenes.Load("Authentification");
    }

    private void RegisterServices(Func<GameServices, IScreen> makeScreen)
    {
        var services = new GameServices(AllServices.Container);
        // The order counts: a service takes from the registry what stands above it, and reaches what stands below by the record.
        Register<IAISettingsService>(new AISettingsService(services));
        Register<IStaticDataService>(StaticDataService.LoadAll());
        Register<IRandomService>(new RandomService());
        Register<IAssetProvider>(new AssetProvider());
        Register<IMessegesService>(new MessegesService());
        Register<IFogOfWarService>(new FogOfWarService());
        Register<ITimeService>(new TimeService());
        Register<IRandomGameEvents>(new RandomGameEvents());
        Register<IAuthGameService>(new AuthGameService(services));
        Register<IPersistentProgressService>(new PersistentProgressService());
        Register<IRandomActionGenerator>(new RandomActionGenerator());
        Register<IBuildingsService>(new BuildingsService(Get<IStaticDataService>()));
        Register<IAutoBattleService>(new AutoBattleService());
        Register<IDiplomacyService>(new DiplomacyService());
        // The profile and the static data need each other. The profile gets the data here, while
        // the data looks the profile up in the registry only when asked for countries or resource
        // names, so such questions must wait until this line has run.
        Register<IGameData>(new GameData(Get<IStaticDataService>()));
        Register<ITutorialService>(new TutorialService(services, Get<IGameData>()));
        Register<ICombatService>(new CombatService());
        Register<ITurnBaseService>(new TurnBaseService(_stateMachine));
        Register<INotificationService>(new NotificationService(Get<IStaticDataService>(), Get<IGameData>(), new StoredReminders()));
        Register<ICountryAIService>(new CountryAIService());
        Register<ITaskService>(new TaskService());
        Register<ISaveLoadService>(new SaveLoadService(Get<IGameData>(), Get<IStaticDataService>(), Get<IPersistentProgressService>()));
        Register<IResourceCalculator>(new ResourceCalculator(
            Get<IGameData>(),
            Get<ICountryAIService>(),
            Get<IBuildingsService>(),
            Get<IDiplomacyService>()));
        // The type argument comes from the return type of makeScreen, so the screen is registered
        // as IScreen, which is how AddLaterStates asks for it.
        Register(makeScreen(services));
        Register<IGameFactory>(new GameFactory(services, _stateMachine));
        Register<IGameSettingService>(new GameSettingService(services));
    }

    private void AddLaterStates()
    {
        var (gameFactory, screen) = (Get<IGameFactory>(), Get<IScreen>());
        _stateMachine.Add(new LoadMenuState(_curtain, gameFactory, screen));
        // Entering a state looks it up by its exact type, so one that is left out here fails when
        // entered, and one added twice fails at once.
        _stateMachine.Add(new LoadMapState(_stateMachine, _curtain, gameFactory, screen, Get<IGameSettingService>()));
        _stateMachine.Add(new GameLoopState(_curtain, gameFactory));
        _stateMachine.Add(new LoadTurnBaseCombatState(_stateMachine, _curtain, gameFactory, screen));
    }

    /// <summary>
    /// A service is kept under the type argument, not its own class. Callers therefore name the
    /// interface, and Get must ask for that same one.
    /// </summary>
    private static void Register<TService>(TService service) where TService : class, IService =>
        AllServices.Container.RegisterSingle(service);

    private static TService Get<TService>() where TService : class, IService => AllServices.Container.Get<TService>();
}
