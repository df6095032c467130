using Kestrava.Engine;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Startup;

/// <summary>Builds the main menu behind the curtain.</summary>
public sealed class LoadMenuState(LoadingCurtain curtain, IGameFactory gameFactory, IUIFactory uiFactory) : IState
{
    public void Enter()
    {
        curtain.Show();
        gameFactory.Cleanup();
        Scenes.Load("MenuScene", BuildMenu);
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
