using Kestrava.Game.Map;

namespace Kestrava.Game.Startup;

/// <summary>Leads from scene to scene. There is one state object of each type.</summary>
public sealed class GameStateMachine
{
    private readonly Dictionary<Type, IState> _states;

    /// <param name="makeScreen">Makes what the player sees, once the services below it stand.</param>
    public GameStateMachine(LoadingCurtain curtain, Func<GameServices, IScreen> makeScreen)
    {
        // Its constructor registers the services that the others take.
        var bootstrap = new BootstrapState(this, curtain, makeScreen);
        var gameFactory = AllServices.Container.Get<IGameFactory>();
        var screen = AllServices.Container.Get<IScreen>();
        IState[] states =
        [
            bootstrap,
            new LoadMenuState(curtain, gameFactory, screen),
            new LoadMapState(this, curtain, gameFactory, screen, AllServices.Container.Get<IGameSettingService>()),
            new GameLoopState(curtain, gameFactory),
            new LoadTurnBaseCombatState(this, curtain, gameFactory, screen),
        ];
        _states = states.ToDictionary(state => state.GetType());
    }

    public IState? ActiveState { get; private set; }

    public void Enter<TState>() where TState : class, IState
    {
        ActiveState = GetState<TState>();
        ActiveState.Enter();
    }

    public TState GetState<TState>() where TState : class, IState => (TState)_states[typeof(TState)];
}
