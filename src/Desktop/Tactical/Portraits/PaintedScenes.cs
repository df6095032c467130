using Avalonia.Media.Imaging;
using Avalonia.Threading;
using Kestrava.Engine;

namespace Kestrava.Desktop.Tactical;

/// <summary>Has scenes painted in the background, while their windows are open already, and keeps them. To be asked from the window's thread.</summary>
internal static class PaintedScenes
{
    // More than all lists of one window size together; older ones are painted anew.
    private const int MostKept = 240;

    // The game goes on meanwhile.
    private static readonly TaskFactory _painters =
        new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 2)).ConcurrentScheduler);

    private static readonly Dictionary<SceneLook, Task<Bitmap?>> _scenes = [];
    private static readonly Queue<SceneLook> _oldestFirst = [];
    private static int _awaited;

    /// <summary>Whether everybody has got what he asked for.</summary>
    public static bool IsSettled => _awaited == 0;

    /// <summary>Shows the scene at once if it is there, or else when it is painted.</summary>
    public static void Ask(SceneLook look, Action<Bitmap?> show)
    {
        if (!_scenes.TryGetValue(look, out var scene))
        {
            _scenes[look] = scene = _painters.StartNew(() => Paint(look));
            _oldestFirst.Enqueue(look);
            if (_oldestFirst.Count > MostKept)
                _scenes.Remove(_oldestFirst.Dequeue());
        }
        if (scene.IsCompleted)
        {
            show(scene.GetAwaiter().GetResult());
            return;
        }
        _awaited++;
        scene.ContinueWith(
            painted => Dispatcher.UIThread.Post(() =>
            {
                _awaited--;
                show(painted.GetAwaiter().GetResult());
            }),
            TaskScheduler.Default);
    }

    private static Bitmap? Paint(SceneLook look)
    {
        Bitmap? picture = null;
        Guarded.Run(() => picture = look.Paint());
        return picture;
    }
}
