using Kestrava.Game.Core;

namespace Kestrava.Game.Tactical;

public sealed class TurnBaseService(GameStateMachine stateMachine) : ITurnBaseService
{
    private readonly GameStateMachine _stateMachine = stateMachine;

    public TurnBaseState TurnBaseState { get; set; }
}
