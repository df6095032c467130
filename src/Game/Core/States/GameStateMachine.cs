/*
 * Builds all states once and switches between them. Each Enter call goes through ChangeState,
 * which leaves the active state, looks up the next by its type and records it; only then does the
 * new state's own Enter run, with a payload if it takes one.
 */
using Kestrava.Game.Events;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Core;

/// <summary>Leads from scene to scene. There is one state object of each type; it keeps its fields between visits.</summary>
public sealed class GameStateMachine
{
    private readonly Dictionary<Type, IExitableState> _states;

    /// <summary>
    /// The state constructors run before _states is filled, so none of them may change state
    /// through the machine they are given.
    /// </summary>
    public GameStateMachine(SceneLoader sceneLoader, LoadingCurtain curtain, AllServices services)
    {
        // The first state's constructor registers the services that all others take.
        var bootstrap = new BootstrapState(this, sceneLoader, services, curtain);
        var gameFactory = services.Get<IGameFactory>();
        var uiFactory = services.Get<IUIFactory>();
        IExitableState[] states =
        [
            bootstrap,
            new LoadProgressState(this, services.Get<IPersistentProgressService>(), services.Get<ISaveLoadService>()),
            new AuthentificationState(sceneLoader),
            new LoadMenuState(sceneLoader, curtain, gameFactory, uiFactory),
            new LoadMapState(this, sceneLoader, curtain, gameFactory, uiFactory, services.Get<IGameSettingService>()),
            new GameLoopState(curtain, gameFactory),
        ];
        // The key is the concrete class, so Enter and GetState must name that class and not an
        // interface; a type not listed above throws KeyNotFoundException.
        _states = states.ToDictionary(state => state.GetType());
    }

    public IExitableState? ActiveState { get; set; }

    public void Enter<TState>() where TState : class, IState => ChangeState<TState>().Enter();

    public void Enter<TState, TPayload>(TPayload payload) where TState : class, IPayloadedState<TPayload> =>
        ChangeState<TState>().Enter(payload);

    public TState GetState<TState>() where TState : class, IExitableState => (TState)_states[typeof(TState)];

    private TState ChangeState<TState>() where TState : class, IExitableState
    {
        ActiveState?.Exit();
        var state = GetState<TState>();
        // Recorded before the state's Enter runs, because that may itself move on, as
        // LoadProgressState does; the nested change then exits the right state.
        ActiveState = state;
        return state;
    }
}
