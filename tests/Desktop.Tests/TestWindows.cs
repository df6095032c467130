using Avalonia;
using Avalonia.Headless;
using Kestrava.Desktop.Theme;

namespace Kestrava.Desktop.Tests;

/// <summary>Windows without a screen, drawn like the real ones.</summary>
public static class TestWindows
{
    public static AppBuilder BuildAvaloniaApp() =>
        AppBuilder.Configure<App>()
            .UseSkia()
            .UseHarfBuzz()
            .With(GameFonts.Options)
            .UseHeadless(new AvaloniaHeadlessPlatformOptions { UseHeadlessDrawing = false, OverlayPopups = true });
}
