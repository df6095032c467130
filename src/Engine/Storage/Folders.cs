namespace Kestrava.Engine;

/// <summary>Where the game keeps its files.</summary>
public static class Folders
{
    private static string? _persistent;

    /// <summary>Saves, preferences and the profile; made on first use.</summary>
    public static string Persistent => _persistent ??= FindPersistent();

    /// <summary>What ships with the program: configuration, texts and the world.</summary>
    public static string Data { get; } = Path.Combine(AppContext.BaseDirectory, "data");

    /// <summary>Puts the player's files elsewhere, as tests and the simulation do.</summary>
    public static void UsePersistent(string folder) => _persistent = Made(folder);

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
