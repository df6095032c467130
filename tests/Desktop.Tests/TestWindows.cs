using Avalonia;
using Avalonia.Headless;

namespace Kestrava.Desktop.Tests;

/// <summary>Windows without a screen, drawn like the real ones.</summary>
public static class TestWindows
{
    public static AppBuilder BuildAvaloniaApp() =>
        AppBuilder.Configure<App>()
            .UseSkia()
            .UseHarfBuzz()
            .UseHeadless(new AvaloniaHeadlessPlatformOptions { UseHeadlessDrawing = false, OverlayPopups = true });
}
