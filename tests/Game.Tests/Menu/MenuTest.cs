using Kestrava.Engine;
using Kestrava.Game.Menu;

namespace Kestrava.Game.Tests.Menu;

/// <summary>Plays with the windows of the main menu.</summary>
public abstract class MenuTest : GameTest
{
    protected static IGameData Player => Get<IGameData>();

    /// <summary>Ends the program and starts it again.</summary>
    /// <param name="meanwhile">What happens to the player's files while it is closed.</param>
    protected static void Restart(Action? meanwhile = null)
    {
        GameLoop.Quit();
        meanwhile?.Invoke();
        GameLoop.Reset();
        Preferences.Reload();
        StartToMenu();
    }
}
