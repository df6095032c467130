using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>Gives the run its progress record, read or new, and goes on to the sign-in.</summary>
public sealed class LoadProgressState(
    GameStateMachine stateMachine,
    IPersistentProgressService progressService,
    ISaveLoadService saveLoadService) : IState
{
    private const string Authentification = "Authentification";

    public void Enter()
    {
        progressService.Progress = saveLoadService.LoadProgress() ?? NewProgress();
        stateMachine.Enter<AuthentificationState, string>(Authentification);
    }

    public void Exit()
    {
    }

    private static PlayerProgress NewProgress() => new();
}
