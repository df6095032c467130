/*
 * Empties the factory, loads the map scene and builds it in the callback, then passes on to
 * GameLoopState, or back to the menu if the scene cannot be loaded.
 */
using Kestrava.Engine;
using Kestrava.Game.Map;

namespace Kestrava.Game.Startup;

/// <summary>Builds the map scene behind the curtain: the world, the player's country and the windows.</summary>
public sealed class LoadMapState(
    GameStateMachine stateMachine,
    LoadingCurtain curtain,
    IGameFactory gameFactory,
    IScreen screen,
    IGameSettingService gameSettingService) : IState
{
    public void Enter()
    {
        Log.Info("LoadMapState");
        curtain.Show();
        gameFactory.Cleanup();
        Scenes.Load("GameScene", BuildMapScene, () => FailedStart.BackToMenu(stateMachine));
    }

    private void BuildMapScene()
    {
        WorldMap.Current!.Look = gameSettingService.CurrentMapSettings;
        screen.CreateRoot(curtain);
        gameFactory.CreatePlayerCountry();
        screen.CreateMapWindows();
        // This comes last, because GameLoopState uses the factory's map controller at once. It
        // also takes over the curtain, which is still up.
        stateMachine.Enter<GameLoopState>();
    }
}
