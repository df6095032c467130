namespace Kestrava.Engine;

/// <summary>Where the game keeps its files.</summary>
public static class Folders
{
    private const int TriesToOccupy = 20;
    private const int MillisecondsBetweenTries = 100;

    // How systems say that another program holds a file: Windows, Linux and macOS.
    private static readonly int[] _heldCodes = [unchecked((int)0x80070020), 11, 35];

    private static string? _persistent;

    /// <summary>Saves, preferences and the profile; made on first use.</summary>
    public static string Persistent => _persistent ??= FindPersistent();

    /// <summary>What ships with the program: configuration, texts and the world.</summary>
    public static string Data { get; } = Path.Combine(AppContext.BaseDirectory, "data");

    /// <summary>Puts the player's files elsewhere, as tests and the simulation do.</summary>
    public static void UsePersistent(string folder) => _persistent = Made(folder);

    /// <summary>
    /// Keeps other programs off the player's files, which would write over each other's, until this one ends. The system
    /// itself then frees them, also after a crash.
    /// </summary>
    /// <returns>What holds them; nothing if another program has them.</returns>
    public static IDisposable? Occupy()
    {
        // A game that was just closed may still be writing its save.
        for (var tries = 1; ; tries++)
        {
            try
            {
                return new FileStream(Path.Combine(Persistent, "open.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException exception) when (_heldCodes.Contains(exception.HResult))
            {
                if (tries == TriesToOccupy)
                    return null;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                // Where nothing can be written, nothing can be written over.
                return Stream.Null;
            }
            Thread.Sleep(MillisecondsBetweenTries);
        }
    }

    private static string FindPersistent()
    {
        var home = "";
        try
        {
            home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);
            if (home.Length > 0)
                return Made(Path.Combine(home, "Kestrava"));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"{home} cannot be written: {exception.Message}");
        }
        // The game stays playable without a home folder; only what it would remember is lost. The folder is made with the
        // first file, if the disk has room for one.
        return Path.Combine(Path.GetTempPath(), "Kestrava");
    }

    private static string Made(string folder) => Directory.CreateDirectory(folder).FullName;
}
