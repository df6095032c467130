using Avalonia.Media.Imaging;
using Avalonia.Threading;
using Kestrava.Engine;

namespace Kestrava.Desktop.Tactical;

/// <summary>Has pictures painted in the background, while their windows are open already, and keeps them. To be asked from the window's thread.</summary>
internal static class PaintedPictures
{
    // As much as the largest list of units on a large screen, and 40 MB. What is older is painted anew.
    private const int MostPixels = 10_000_000;

    // The game goes on meanwhile.
    private static readonly TaskFactory _painters =
        new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 2)).ConcurrentScheduler);

    private static readonly Dictionary<IPaintedLook, Task<Bitmap?>> _pictures = [];
    private static readonly Queue<IPaintedLook> _oldestFirst = [];
    private static int _pixels;
    private static int _awaited;

    /// <summary>Whether everybody has got what he asked for.</summary>
    public static bool IsSettled => _awaited == 0;

    /// <summary>Shows the picture at once if it is there, or else when it is painted; nothing if that has failed.</summary>
    public static void Ask(IPaintedLook look, Action<Bitmap?> show)
    {
        if (!_pictures.TryGetValue(look, out var picture))
            _pictures[look] = picture = Begin(look);
        if (picture.IsCompleted)
        {
            show(picture.GetAwaiter().GetResult());
            return;
        }
        _awaited++;
        picture.ContinueWith(
            painted => Dispatcher.UIThread.Post(() =>
            {
                _awaited--;
                show(painted.GetAwaiter().GetResult());
            }),
            TaskScheduler.Default);
    }

    private static Task<Bitmap?> Begin(IPaintedLook look)
    {
        _oldestFirst.Enqueue(look);
        _pixels += PixelsOf(look);
        while (_pixels > MostPixels && _oldestFirst.Count > 1)
        {
            var oldest = _oldestFirst.Dequeue();
            _pictures.Remove(oldest);
            _pixels -= PixelsOf(oldest);
        }
        return _painters.StartNew(() => Paint(look));
    }

    private static int PixelsOf(IPaintedLook look) => look.Size.Width * look.Size.Height;

    private static Bitmap? Paint(IPaintedLook look)
    {
        Bitmap? picture = null;
        Guarded.Run(() => picture = look.ToBitmap());
        return picture;
    }
}
