using System.Globalization;

namespace Kestrava.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

/// <summary>
/// The diary of a run: on the console and in a file of its own. The last few files are kept. A line that cannot be
/// written, as on a full disk, is lost without harm to the game.
/// </summary>
public static class Log
{
    private const int FilesKept = 5;

    private static readonly Lock _lock = new();
    private static StreamWriter? _file;

    /// <summary>Lines below this level are dropped.</summary>
    public static LogLevel Level { get; set; } = LogLevel.Info;

    public static bool ToConsole { get; set; } = true;

    /// <summary>The date in the running game, which warnings and errors name.</summary>
    public static string? GameDate { get; set; }

    /// <summary>Tells observers, such as tests, of every line.</summary>
    public static event Action<LogLevel, string>? Written;

    /// <summary>Tells observers of every exception that somebody has caught to go on without what failed.</summary>
    public static event Action<Exception>? Caught;

    /// <summary>Opens this run's file and writes what a reader of a crash needs first.</summary>
    public static void Open(string header)
    {
        try
        {
            var folder = Directory.CreateDirectory(Path.Combine(Folders.Persistent, "Logs"));
            foreach (var old in folder.GetFiles("*.log").OrderByDescending(file => file.Name).Skip(FilesKept - 1))
                old.Delete();
            var name = $"{Now("yyyy-MM-dd_HH-mm-ss")}_{Environment.ProcessId}.log";
            _file = new StreamWriter(Path.Combine(folder.FullName, name)) { AutoFlush = true };
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Warning($"No log file: {exception.Message}");
        }
        Info(header);
        // An exception that nobody catches ends the program, on whatever thread it comes up.
        AppDomain.CurrentDomain.UnhandledException += (_, e) => Error($"{e.ExceptionObject}");
    }

    public static void Info(string message) => Write(LogLevel.Info, message);

    public static void Warning(string message) => Write(LogLevel.Warning, message);

    public static void Error(string message) => Write(LogLevel.Error, message);

    public static void Exception(Exception exception)
    {
        Write(LogLevel.Error, exception.ToString());
        Caught?.Invoke(exception);
    }

    /// <summary>Not in the player's calendar: some end before a clock that is set wrong.</summary>
    private static string Now(string format) => Clock.Now.ToString(format, CultureInfo.InvariantCulture);

    private static void Write(LogLevel level, string message)
    {
        if (level < Level)
            return;
        var line = level == LogLevel.Info ? message : GameDate is { } date ? $"{level} on {date}: {message}" : $"{level}: {message}";
        lock (_lock)
        {
            if (ToConsole)
                Write(Console.Out, line);
            if (_file is not null)
                Write(_file, $"{Now("HH:mm:ss.fff")} {line}");
        }
        Written?.Invoke(level, message);
    }

    private static void Write(TextWriter writer, string line)
    {
        try
        {
            writer.WriteLine(line);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ObjectDisposedException)
        {
            // There is no other place to report it to.
        }
    }
}
