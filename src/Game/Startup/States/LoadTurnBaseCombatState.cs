using Kestrava.Engine;
using Kestrava.Game.Tactical;

namespace Kestrava.Game.Startup;

/// <summary>Builds the scene of a battle from the menu.</summary>
public sealed class LoadTurnBaseCombatState(GameStateMachine stateMachine, LoadingCurtain curtain, IGameFactory gameFactory, IScreen screen) : IState
{
    public void Enter()
    {
        curtain.Show();
        gameFactory.Cleanup();
        Scenes.Load("TurnBaseScene", BuildBattle, () => FailedStart.BackToMenu(stateMachine));
    }

    private void BuildBattle()
    {
        screen.CreateRoot(curtain);
        screen.CreateBattleWindows();
        SceneObject.With<DirectBattle>().Init(new GameServices(AllServices.Container));
        curtain.Hide();
    }
}
