namespace Kestrava.Game.Startup;

/// <summary>Leads from scene to scene. There is one state object of each type.</summary>
public sealed class GameStateMachine
{
    private readonly Dictionary<Type, IState> _states = [];

    public IState? ActiveState { get; private set; }

    public void Add(IState state) => _states.Add(state.GetType(), state);

    public void Enter<TState>() where TState : class, IState
    {
        ActiveState = GetState<TState>();
        ActiveState.Enter();
    }

    public TState GetState<TState>() where TState : class, IState => (TState)_states[typeof(TState)];
}
