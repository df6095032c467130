using Kestrava.Engine;

namespace Kestrava.Game.Startup;

/// <summary>Builds the main menu behind the curtain.</summary>
public sealed class LoadMenuState(LoadingCurtain curtain, IGameFactory gameFactory, IScreen screen) : IState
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
        screen.CreateRoot(curtain, isMenu: true);
        gameFactory.CreateMenuSceneController();
        screen.CreateMenuWindows(isDirectBattle);
        isDirectBattle = false;
        curtain.Hide();
    }
}
