using Kestrava.Engine;

namespace Kestrava.Game.Core;

/// <summary>Brings the game up and hosts the routines of its states. There is one for the whole run.</summary>
public sealed class GameBootstrapper : Component, ICoroutineRunner
{
    public Routine StartCoroutine(IEnumerator<Wait> routine) => StartRoutine(routine);

    protected override void OnCreated()
    {
        Scenes.KeepAcrossScenes(Owner);
        AllServices.Container.Clear();
        var curtain = new SceneObject(nameof(LoadingCurtain)).AddComponent<LoadingCurtain>();
        var stateMachine = new GameStateMachine(new SceneLoader(this), curtain, AllServices.Container);
        stateMachine.Enter<BootstrapState>();
    }
}
