using Avalonia;
using Avalonia.Controls.ApplicationLifetimes;

namespace Kestrava.Desktop;

internal static class Program
{
    [STAThread]
    public static int Main(string[] args) =>
        AppBuilder.Configure<Application>().UsePlatformDetect().StartWithClassicDesktopLifetime(args);
}
