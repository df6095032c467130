using System.Globalization;
using Kestrava.Engine;

namespace Kestrava.Game.Online;

/// <summary>Where the events go: a file of the player's own, one line each. Nothing leaves the machine.</summary>
public static class AnalyticsLog
{
    private const long MostBytes = 1_000_000;

    private static string FilePath => Path.Combine(Folders.Persistent, "Analytics", "events.log");

    /// <summary>Prepares the file; false when there can be none.</summary>
    public static bool Open() => Try(() =>
    {
        Directory.CreateDirectory(Path.GetDirectoryName(FilePath)!);
        var file = new FileInfo(FilePath);
        if (file.Exists && file.Length > MostBytes)
            file.MoveTo(FilePath + ".old", overwrite: true);
    });

    public static void Write(string eventName, string parameter = "", object? value = null)
    {
        var time = Clock.UtcNow.ToString("yyyy-MM-ddTHH:mm:ssZ", CultureInfo.InvariantCulture);
        var detail = parameter.Length == 0 ? "" : string.Create(CultureInfo.InvariantCulture, $" {parameter}={value}");
        Try(() => File.AppendAllText(FilePath, $"{time} {eventName}{detail}\n"));
    }

    // Counting events is never worth a fault in the game.
    private static bool Try(Action action)
    {
        try
        {
            action();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
