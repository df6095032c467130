using Kestrava.Engine;
using Kestrava.Game.Map;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Startup;

/// <summary>Builds the map scene behind the curtain: the world, the player's country and the windows.</summary>
public sealed class LoadMapState(
    GameStateMachine stateMachine,
    LoadingCurtain curtain,
    IGameFactory gameFactory,
    IUIFactory uiFactory,
    IGameSettingService gameSettingService) : IState
{
    public void Enter()
    {
        Log.Info("LoadMapState");
        curtain.Show();
        gameFactory.Cleanup();
        Scenes.Load("GameScene", BuildMapScene);
    }

    private void BuildMapScene()
    {
        WorldMap.Current!.Look = gameSettingService.CurrentMapSettings;
        uiFactory.CreateUIRoot();
        uiFactory.windowsGameHolder!.Clear();
        uiFactory.Init();
        uiFactory.LoadingCurtain = curtain;
        uiFactory.CreateTimeWindow();
        CreateWindows(gameFactory.CreatePlayerCountry());
        stateMachine.Enter<GameLoopState>();
    }

    /// <summary>A later window lies above an earlier one.</summary>
    private void CreateWindows(MapGameController player)
    {
        uiFactory.CreateMessegesWindow().Close();
        uiFactory.CreateTechTreeWindow(player).Close();
        uiFactory.CreateProvinceWindow().Close();
        uiFactory.CreatePlayerCountryWindow().Close();
        uiFactory.CreatePauseSettingWindow().Close();
        uiFactory.CreateWikiWindowInGame().Close();
        uiFactory.GovernmentTypeWindowInGame().Close();
        uiFactory.FlagSelectionWindowInGame().Close();
        uiFactory.NameChangeWindowInGame().Close();
    }
}
