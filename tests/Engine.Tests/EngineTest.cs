namespace Kestrava.Engine.Tests;

/// <summary>Gives each test a fresh engine and an empty folder for the player's files.</summary>
public abstract class EngineTest : IDisposable
{
    // What a test may put in place of the machine's own.
    private readonly (string, Func<float?>, Action, Action<IReadOnlyList<string>, Action<string?>>, Action<Uri>, IAudioOutput) _machine =
        (Device.LanguageCode, Device.FreeMegabytes, Device.QuitRequested, Device.PickFile, Device.OpenPage, Audio.Output);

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

    /// <summary>The errors logged so far that the test has not named with <see cref="ExpectErrors"/>. One that is left makes it fail.</summary>
    protected List<string> Errors { get; } = [];

    public virtual void Dispose()
    {
        Log.Written -= Remember;
        GameLoop.Reset();
        (Device.LanguageCode, Device.FreeMegabytes, Device.QuitRequested, Device.PickFile, Device.OpenPage, Audio.Output) = _machine;
        Directory.Delete(Folder, recursive: true);
        GC.SuppressFinalize(this);
        Assert.Empty(Errors);
    }

    /// <summary>For a test that provokes errors: exactly these have been logged, in this order. A part of each will do.</summary>
    protected void ExpectErrors(params string[] parts)
    {
        Assert.Collection(Errors, [.. parts.Select<string, Action<string>>(part => error => Assert.Contains(part, error))]);
        Errors.Clear();
    }

    private void Remember(LogLevel level, string message)
    {
        if (level != LogLevel.Error)
            return;
        Errors.Add(message);
        TestContext.Current.TestOutputHelper?.WriteLine(message);
    }
}
