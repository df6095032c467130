using Kestrava.Engine;
using Kestrava.Game.Ui.Country;
using Kestrava.Game.Ui.Framework;
using Kestrava.Game.Ui.Hud;
using Kestrava.Game.Ui.Menu;
using Kestrava.Game.Ui.Tactical;

namespace Kestrava.Game.Startup;

/// <summary>Builds the main menu behind the curtain.</summary>
public sealed class LoadMenuState(LoadingCurtain curtain, IGameFactory gameFactory, IUIFactory uiFactory) : IState
{
    /// <summary>The player comes from a battle, and finds himself where he has begun it.</summary>
    public bool isDirectBattle { get; set; }

    public void Enter()
    {
        curtain.Show();
        gameFactory.Cleanup();
        Scenes.Load("MenuScene", BuildMenu);
    }

    private void BuildMenu()
    {
        var root = uiFactory.CreateMenuUIRoot();
        uiFactory.LoadingCurtain = curtain;
        gameFactory.CreateMenuSceneController();
        CreateWindows(root);
        curtain.Hide();
    }

    /// <summary>A later window lies above an earlier one.</summary>
    private void CreateWindows(WindowsHolder root)
    {
        var home = uiFactory.Create<GameRegimeWindow>(root);
        uiFactory.Create<CountrySelectionWindow>(root).Close();
        uiFactory.Create<CountrySelectShortInfoWindow>(root).Close();
        uiFactory.CreateGlobalSettingWindow();
        uiFactory.Create<LoadGameWindow>(root).Close();
        uiFactory.Create<RankWindow>(root).Close();
        uiFactory.Create<WikiWindow>(root).Close();
        uiFactory.Create<LanguageWindow>(root).Close();
        uiFactory.Create<NameWindow>(root).Close();
        var battles = uiFactory.Create<DirectBattleWindow>(root);
        home.Open();
        battles.Owner.SetActive(isDirectBattle);
        if (isDirectBattle)
            home.OpenDirectBattleWindow();
        isDirectBattle = false;
    }
}
