/*
 * Loads the battle scene behind the curtain and starts the battle in the callback, or goes back to
 * the menu if loading fails.
 */
using Kestrava.Engine;
using Kestrava.Game.Military;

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
        // The curtain falls only after this, so the player does not see a board without its
        // battle.
        AllServices.Container.Get<IBattleBoard>().BeginDirectBattle();
        curtain.Hide();
    }
}
