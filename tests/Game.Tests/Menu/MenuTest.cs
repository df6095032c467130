using Kestrava.Engine;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Tests.Menu;

/// <summary>Plays with the windows of the main menu.</summary>
public abstract class MenuTest : GameTest
{
    protected static IGameData Player => Get<IGameData>();

    /// <summary>Ends the program and starts it again.</summary>
    protected static void Restart()
    {
        GameLoop.Quit();
        GameLoop.Reset();
        Preferences.Reload();
        StartToMenu();
    }
}
