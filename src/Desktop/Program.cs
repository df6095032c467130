using Avalonia;
using Kestrava.Desktop.Theme;
using Kestrava.Engine;
using Kestrava.Engine.Geography;

namespace Kestrava.Desktop;

internal static class Program
{
    private const int Failed = 1;
    private const int WrongArguments = 2;

    // Where Linux shows them: as a device of its own, by NVIDIA's driver, or through Windows.
    private static readonly string[] _graphicsCards = ["/dev/dri", "/dev/nvidiactl", "/dev/dxg"];

    public static StartOptions Options { get; set; } = new();

    /// <summary>Another program plays in the player's folder. This one only says so: nothing of the other's may be touched.</summary>
    public static bool IsSecond { get; private set; }

    // For as long as the program runs.
    private static IDisposable? FolderHold { get; set; }

    [STAThread]
    public static int Main(string[] arguments)
    {
        if (arguments is ["--help"])
        {
            Console.WriteLine(StartOptions.Usage);
            return 0;
        }
        if (StartOptions.Parse(arguments, out var error) is not { } options)
        {
            Console.Error.WriteLine(error);
            Console.Error.WriteLine(StartOptions.Usage);
            return WrongArguments;
        }
        Options = options;
        if (!TryUseFolder(options.DataFolder))
            return WrongArguments;
        if (options.IsForKeeps)
            IsSecond = (FolderHold = Folders.Occupy()) is null;
        if (!IsSecond)
            Prepare();
        try
        {
            var result = BuildAvaloniaApp().StartWithClassicDesktopLifetime(arguments);
            return IsSecond ? Failed : result;
        }
        catch (Exception exception)
        {
            // A machine without a screen ends here, too. The details are for the log.
            Log.ToConsole = false;
            Log.Exception(exception);
            Console.Error.WriteLine($"Kestrava had to end: {exception.Message}");
            return Failed;
        }
    }

    private static void Prepare()
    {
        // The world is read while the window comes up.
        _ = WorldFile.Shipped;
        _ = Period.Shipped(Options.Period);
        Log.Open($"Kestrava {Device.AppVersion}, language {Device.LanguageCode}, {Environment.OSVersion}");
    }

    /// <summary>The window's platform; design tools look for this method by its name.</summary>
    public static AppBuilder BuildAvaloniaApp() =>
        AppBuilder.Configure<App>()
            .UsePlatformDetect()
            .With(GameFonts.Options)
            // Pop-ups of controls stay inside the window, so that they are scaled with it.
            .With(new Win32PlatformOptions { OverlayPopups = true })
            .With(new AvaloniaNativePlatformOptions { OverlayPopups = true })
            .With(LinuxOptions());

    private static X11PlatformOptions LinuxOptions()
    {
        // The retained frame buffer saves 6 ms a frame where no graphics card helps.
        var options = new X11PlatformOptions { OverlayPopups = true, UseRetainedFramebuffer = true };
        // Without a card, the search for one would load 50 MB of its stand-in and then leave them unused.
        if (!_graphicsCards.Any(Path.Exists))
            options.RenderingMode = [X11RenderingMode.Software];
        return options;
    }

    private static bool TryUseFolder(string? folder)
    {
        if (folder is null)
            return true;
        try
        {
            Folders.UsePersistent(folder);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Console.Error.WriteLine($"The folder \"{folder}\" cannot be used: {exception.Message}");
            return false;
        }
    }
}
