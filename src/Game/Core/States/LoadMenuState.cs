/*
 * Enter shows the curtain, cleans up the game factory and loads the scene; SceneLoader then calls
 * BuildMenu, which creates the root, controller and windows and hides the curtain last.
 */
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Core;

/// <summary>Builds the main menu behind the curtain.</summary>
public sealed class LoadMenuState(
    SceneLoader sceneLoader,
    LoadingCurtain curtain,
    IGameFactory gameFactory,
    IUIFactory uiFactory) : IPayloadedState<string>
{
    public void Enter(string sceneName)
    {
        curtain.Show();
        gameFactory.Cleanup();
        // If the scene is already active, SceneLoader skips the load but still calls BuildMenu, so
        // it must cope with a scene that has been used.
        sceneLoader.Load(sceneName, BuildMenu);
    }

    public void Exit()
    {
    }

    private void BuildMenu()
    {
        uiFactory.CreateMenuUIRoot();
        uiFactory.windowsMenuHolder!.Clear();
        uiFactory.Init();
        uiFactory.LoadingCurtain = curtain;
        gameFactory.CreateMenuSceneController();
        CreateWindows();
        curtain.Hide();
    }

    /// <summary>A later window lies above an earlier one.</summary>
    private void CreateWindows()
    {
        // Created first, so it lies beneath the others, yet opened last, when the windows above it
        // have been made.
        var home = uiFactory.CreateGameRegimeWindow();
        uiFactory.CreateCountrySelectWindow().Close();
        uiFactory.CreateCountrySelectShortWindowInMenu().Close();
        uiFactory.CreateGlobalSettingWindow();
        uiFactory.CreateRankWindow().Close();
        uiFactory.CreateWikiWindowInMenu().Close();
        uiFactory.CreateLanguageWindowMenu().Close();
        uiFactory.NameChangeWindowInMenu().Close();
        home.Open();
    }
}
