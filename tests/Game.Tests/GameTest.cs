using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Tests;

/// <summary>Gives each test a fresh engine and an empty folder for the player's files.</summary>
public abstract class GameTest : IDisposable
{
    protected GameTest()
    {
        Folder = Directory.CreateTempSubdirectory("kestrava-test-").FullName;
        Folders.UsePersistent(Folder);
        Preferences.Reload();
        GameLoop.Reset();
        Dice.Seed(1);
        Log.ToConsole = false;
        Log.Written += Remember;
    }

    protected string Folder { get; }

    protected List<string> Errors { get; } = [];

    public virtual void Dispose()
    {
        Log.Written -= Remember;
        GameLoop.Reset();
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Starts the program and waits for the main menu.</summary>
    protected static void StartToMenu()
    {
        GameScenes.Begin();
        Assert.True(GameLoop.StepUntil(() => Scenes.ActiveName == "MenuScene", 10));
        GameLoop.Step();
    }

    private void Remember(LogLevel level, string message)
    {
        if (level == LogLevel.Error)
            Errors.Add(message);
    }
}
