using Avalonia;
using Avalonia.Media.Imaging;
using Avalonia.Threading;
using Kestrava.Engine;
using Kestrava.Game.Startup;

namespace Kestrava.Desktop;

/// <summary>Writes what the window shows to a file.</summary>
internal static class WindowPicture
{
    // Long enough for windows to open.
    private const float SecondsToSettle = 2;

    private static readonly TimeSpan _interval = TimeSpan.FromSeconds(0.1);

    public static void TakeAndQuit(MainWindow window, string file)
    {
        var end = Clock.RealTime + SecondsToSettle;
        DispatcherTimer.Run(
            () =>
            {
                if (IsLoading())
                    end = Clock.RealTime + SecondsToSettle;
                if (Clock.RealTime < end)
                    return true;
                // The map behind the menu would go on moving, and its names with it.
                Clock.TimeScale = 0;
                if (!window.Layer.IsSettled)
                    return true;
                Guarded.Run(() => Take(window, file));
                Device.Quit();
                return false;
            },
            _interval);
    }

    /// <summary>A curtain without a scene behind it is itself what shall be seen.</summary>
    private static bool IsLoading() => Scenes.ActiveName.Length > 0 && Scenes.Find<LoadingCurtain>() is not null;

    private static void Take(MainWindow window, string file)
    {
        var scale = window.RenderScaling;
        using var picture = new RenderTargetBitmap(PixelSize.FromSize(window.ClientSize, scale), new Vector(96, 96) * scale);
        picture.Render(window);
        picture.Save(file, new PngBitmapEncoderOptions());
        Log.Info($"Wrote {Path.GetFullPath(file)}");
    }
}
