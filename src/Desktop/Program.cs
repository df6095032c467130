using Avalonia;
using Kestrava.Desktop.Theme;
using Kestrava.Engine;

namespace Kestrava.Desktop;

internal static class Program
{
    private const int WrongArguments = 2;

    public static StartOptions Options { get; private set; } = new();

    [STAThread]
    public static int Main(string[] arguments)
    {
        if (StartOptions.Parse(arguments, out var error) is not { } options)
        {
            Console.Error.WriteLine(error);
            Console.Error.WriteLine(StartOptions.Usage);
            return WrongArguments;
        }
        Options = options;
        if (!TryUseFolder(options.DataFolder))
            return WrongArguments;

        Log.Open($"Kestrava {Device.AppVersion}, language {Device.LanguageCode}, {Environment.OSVersion}");
        AppDomain.CurrentDomain.UnhandledException += (_, e) => Log.Error($"{e.ExceptionObject}");
        return BuildAvaloniaApp().StartWithClassicDesktopLifetime(arguments);
    }

    /// <summary>The window's platform; design tools look for this method by its name.</summary>
    public static AppBuilder BuildAvaloniaApp() =>
        AppBuilder.Configure<App>()
            .UsePlatformDetect()
            .With(GameFonts.Options)
            // Pop-ups of controls stay inside the window, so that they are scaled with it.
            .With(new Win32PlatformOptions { OverlayPopups = true })
            .With(new AvaloniaNativePlatformOptions { OverlayPopups = true })
            // The retained frame buffer saves 6 ms a frame where no graphics card helps.
            .With(new X11PlatformOptions { OverlayPopups = true, UseRetainedFramebuffer = true });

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
