using Kestrava.Engine;
using Kestrava.Game.Tactical;
using Kestrava.Game.Ui.Framework;
using Kestrava.Game.Ui.Tactical;

namespace Kestrava.Game.Startup;

/// <summary>Builds the scene of a battle from the menu.</summary>
public sealed class LoadTurnBaseCombatState(GameStateMachine stateMachine, LoadingCurtain curtain, IGameFactory gameFactory, IUIFactory uiFactory) : IState
{
    public void Enter()
    {
        curtain.Show();
        gameFactory.Cleanup();
        Scenes.Load("TurnBaseScene", BuildBattle, () => FailedStart.BackToMenu(stateMachine));
    }

    private void BuildBattle()
    {
        var root = uiFactory.CreateUIRoot();
        uiFactory.LoadingCurtain = curtain;
        uiFactory.Create<TurnBaseGUIWindow>(root).Close();
        uiFactory.Create<TurnBaseSelectionWindow>(root).Close();
        uiFactory.Create<FinishCombatWindow>(root).Close();
        SceneObject.With<DirectBattle>().Init(new GameServices(AllServices.Container));
        curtain.Hide();
    }
}
