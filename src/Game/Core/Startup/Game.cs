namespace Kestrava.Game.Core;

/// <summary>The program's one state machine with all it stands on. Building it fills <see cref="AllServices"/>.</summary>
public sealed class Game(ICoroutineRunner coroutineRunner, LoadingCurtain curtain)
{
    public GameStateMachine StateMachine { get; } =
        new(new SceneLoader(coroutineRunner), curtain, AllServices.Container, coroutineRunner);
}
