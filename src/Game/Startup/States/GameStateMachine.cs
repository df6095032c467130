using Kestrava.Game.Map;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Startup;

/// <summary>Leads from scene to scene. There is one state object of each type.</summary>
public sealed class GameStateMachine
{
    private readonly Dictionary<Type, IState> _states;

    public GameStateMachine(LoadingCurtain curtain)
    {
        // Its constructor registers the services that the others take.
        var bootstrap = new BootstrapState(this, curtain);
        var gameFactory = AllServices.Container.Get<IGameFactory>();
        var uiFactory = AllServices.Container.Get<IUIFactory>();
        IState[] states =
        [
            bootstrap,
            new LoadMenuState(curtain, gameFactory, uiFactory),
            new LoadMapState(this, curtain, gameFactory, uiFactory, AllServices.Container.Get<IGameSettingService>()),
            new GameLoopState(curtain, gameFactory),
            new LoadTurnBaseCombatState(this, curtain, gameFactory, uiFactory),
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
