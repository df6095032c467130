namespace Kestrava.Engine.Tests;

/// <summary>Gives each test a fresh engine and an empty folder for the player's files.</summary>
public abstract class EngineTest : IDisposable
{
    protected EngineTest()
    {
        Folder = Directory.CreateTempSubdirectory("kestrava-test-").FullName;
        Folders.UsePersistent(Folder);
        Preferences.Reload();
        GameLoop.Reset();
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

    private void Remember(LogLevel level, string message)
    {
        if (level == LogLevel.Error)
            Errors.Add(message);
    }
}
