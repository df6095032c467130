using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Ui.Framework;

namespace Kestrava.Game.Tests.Ui.Menu;

/// <summary>Plays with the windows of the main menu.</summary>
public abstract class MenuTest : GameTest
{
    protected static IGameData Player => AllServices.Container.Get<IGameData>();

    protected static T Window<T>(WindowId id) where T : WindowBase => AllServices.Container.Get<IUIFactory>().windowsMenuHolder!.GetWindow<T>(id)!;

    protected static void Press(AnimatedButton button)
    {
        button.Press();
        Run(0.3f);
    }

    /// <summary>Ends the program and starts it again.</summary>
    protected static void Restart()
    {
        GameLoop.Quit();
        GameLoop.Reset();
        Preferences.Reload();
        StartToMenu();
    }
}
