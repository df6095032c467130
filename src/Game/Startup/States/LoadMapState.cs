using Kestrava.Engine;
using Kestrava.Game.Map;
using Kestrava.Game.Ui.Country;
using Kestrava.Game.Ui.Diplomacy;
using Kestrava.Game.Ui.Framework;
using Kestrava.Game.Ui.Hud;
using Kestrava.Game.Ui.Menu;
using Kestrava.Game.Ui.Tactical;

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
        Scenes.Load("GameScene", BuildMapScene, () => FailedStart.BackToMenu(stateMachine));
    }

    private void BuildMapScene()
    {
        WorldMap.Current!.Look = gameSettingService.CurrentMapSettings;
        var root = uiFactory.CreateUIRoot();
        uiFactory.LoadingCurtain = curtain;
        gameFactory.CreatePlayerCountry();
        CreateWindows(root);
        stateMachine.Enter<GameLoopState>();
    }

    /// <summary>A later window lies above an earlier one.</summary>
    private void CreateWindows(WindowsHolder root)
    {
        uiFactory.Create<TimeWindow>(root);
        uiFactory.Create<MessegesWindow>(root).Close();
        uiFactory.Create<TaskWindow>(root).Close();
        uiFactory.Create<TechTreeWindow>(root).Close();
        uiFactory.Create<ProvinceWindow>(root).Close();
        uiFactory.Create<ItemActionWindow>(root).Close();
        uiFactory.Create<BuildingsWindow>(root).Close();
        uiFactory.Create<CreateWindow>(root).Close();
        uiFactory.Create<PlayerCountryWindow>(root).Close();
        uiFactory.Create<SettingWindow>(root).Close();
        uiFactory.Create<LoadGameWindow>(root).Close();
        uiFactory.Create<WikiWindow>(root).Close();
        uiFactory.Create<OtherCountryInfoWindow>(root).Close();
        uiFactory.Create<DiplomacyWindow>(root).Close();
        uiFactory.Create<PiecePropositionWindow>(root).Close();
        uiFactory.Create<PlayerUltimatumWindow>(root).Close();
        uiFactory.Create<CreateCountryWindow>(root).Close();
        uiFactory.Create<CountryListWindow>(root).Close();
        uiFactory.Create<CountrySelectShortInfoWindow>(root).Close();
        uiFactory.Create<GovernmentTypeWindow>(root).Close();
        uiFactory.Create<FlagSelectWindow>(root).Close();
        uiFactory.Create<NameWindow>(root).Close();
        uiFactory.Create<TurnBaseGUIWindow>(root).Close();
        uiFactory.Create<FinishCombatWindow>(root).Close();
    }
}
