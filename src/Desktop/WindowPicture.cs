using Avalonia;
using Avalonia.Controls;
using Avalonia.Media.Imaging;
using Avalonia.Threading;
using Kestrava.Engine;

namespace Kestrava.Desktop;

/// <summary>Writes what the window shows to a file.</summary>
internal static class WindowPicture
{
    // Long enough for the first map to be painted and for views to settle.
    private static readonly TimeSpan _timeToSettle = TimeSpan.FromSeconds(2);

    public static void TakeAndQuit(TopLevel window, string file) =>
        DispatcherTimer.RunOnce(() =>
        {
            Guarded.Run(() => Take(window, file));
            Device.Quit();
        }, _timeToSettle);

    private static void Take(TopLevel window, string file)
    {
        var scale = window.RenderScaling;
        using var picture = new RenderTargetBitmap(PixelSize.FromSize(window.ClientSize, scale), new Vector(96, 96) * scale);
        picture.Render(window);
        picture.Save(file, new PngBitmapEncoderOptions());
        Log.Info($"Wrote {Path.GetFullPath(file)}");
    }
}
