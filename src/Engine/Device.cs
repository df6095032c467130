using System.Globalization;

namespace Kestrava.Engine;

/// <summary>What the game may ask about the machine and its own program.</summary>
public static class Device
{
    private const float BytesPerMegabyte = 1 << 20;
    private const float PlentyOfMegabytes = 1000;

    public static string AppVersion { get; } = typeof(Device).Assembly.GetName().Version!.ToString(3);

    /// <summary>Two letters, such as "en".</summary>
    public static string LanguageCode { get; set; } = CultureInfo.CurrentUICulture.TwoLetterISOLanguageName;

    /// <summary>Measures the memory that is left for the game; nothing where the system does not tell.</summary>
    public static Func<float?> FreeMegabytes { get; set; } = MeasureFreeMegabytes;

    /// <summary>The player sees nothing of the game. The window tells it here.</summary>
    public static bool IsWindowMinimised { get; set; }

    /// <summary>How the program is ended; the window puts itself here.</summary>
    public static Action QuitRequested { get; set; } = () => { };

    /// <summary>
    /// Lets the player choose a file with one of the extensions, such as ".png", and answers its path, or nothing when
    /// none was chosen. The window puts itself here.
    /// </summary>
    public static Action<IReadOnlyList<string>, Action<string?>> PickFile { get; set; } = (_, answer) => answer(null);

    /// <summary>Whether the content of a file can be shown as a picture. The window puts itself here.</summary>
    public static Func<byte[], bool> CanShowPicture { get; set; } = _ => true;

    /// <summary>Shows a web page outside the game. The window puts itself here.</summary>
    public static Action<Uri> OpenPage { get; set; } = _ => { };

    /// <summary>Shows where a file lies, in the machine's own list of files. The window puts itself here.</summary>
    public static Action<string> ShowFile { get; set; } = _ => { };

    public static void Quit() => QuitRequested();

    /// <summary>The runtime only looks when it collects, which can take longer than a frame. Where there was plenty a moment ago, that will do.</summary>
    private static float? MeasureFreeMegabytes()
    {
        if (ReadFreeMegabytes() is > PlentyOfMegabytes and var free)
            return free;
        GC.Collect(0);
        return ReadFreeMegabytes();
    }

    private static float? ReadFreeMegabytes()
    {
        var memory = GC.GetGCMemoryInfo();
        return memory is { TotalAvailableMemoryBytes: > 0, MemoryLoadBytes: > 0 }
            ? (memory.TotalAvailableMemoryBytes - memory.MemoryLoadBytes) / BytesPerMegabyte
            : null;
    }
}
