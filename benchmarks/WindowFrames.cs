using System.Diagnostics;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.ApplicationLifetimes;
using Avalonia.Media;
using Avalonia.Rendering.SceneGraph;
using Avalonia.Threading;
using Kestrava.Desktop;
using Kestrava.Desktop.Ui.Gallery;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Map;

namespace Kestrava.Benchmarks;

/// <summary>
/// Opens the game's window, moves the map under 500 armies and counts the frames that reach the screen. The goal
/// without a graphics card is 60 a second in a window of 1280 x 720 and 55 in one of 1920 x 1080. On a busy machine, look
/// at the time of the busiest thread instead: one frame of it must fit into 16 milliseconds.
/// </summary>
internal static class WindowFrames
{
    private const int Armies = 500;
    private const double SecondsToStart = 5;
    private const double SecondsToSettle = 3;
    private const double SecondsMeasured = 8;

    public const string MenuScene = "MenuScene";

    public static readonly MapPoint Middle = new(0.06f, 0.2f);
    private static readonly (int Width, int Height)[] _sizes = [(1280, 720), (1920, 1080)];

    private static readonly (int Width, int Height, string View, float Zoom)[] _runs =
    [
        (1280, 720, "world", 1),
        (1280, 720, "continent", 0.25f),
        (1280, 720, "country", 0.04f),
        (1920, 1080, "world", 1),
        (1920, 1080, "continent", 0.25f),
        (1920, 1080, "country", 0.04f),
    ];

    private static readonly string[] _windows =
    [
        "language", "home", "settings", "rank", "hud", "country", "countryGovernment", "countryGovernmentType", "countryFlag",
        "province", "provinceMenu", "provinceBuildingInfo", "research", "researchTanks", "messages", "encyclopedia", "pause", "popUpCards",
    ];

    public static void Measure(string? country) => Run(country is null ? [] : ["--country", country], MeasureMap);

    /// <summary>Opens one window after the other over the moving map, in a game with armies on it.</summary>
    public static void MeasureWindows(IReadOnlyList<string> names)
    {
        Folders.UsePersistent(Directory.CreateTempSubdirectory("kestrava-frames-").FullName);
        Log.ToConsole = false;
        Run(["--gallery", "world"], async (window, counter) =>
        {
            foreach (var name in names.Count > 0 ? names : _windows)
            {
                GameLoop.Reset();
                Exhibits.Open(name);
                if (WorldMap.Current is { } map)
                {
                    // The whole world has nowhere to move, and what stands still is not painted again.
                    map.Zoom = 0.25f;
                    new SceneObject("Tour").AddComponent<MapTour>();
                    if (Scenes.ActiveName != MenuScene)
                        MarchingArmy.MakeAll(Armies).ForEach(army => army.Settle(Middle, 0.125f));
                }
                foreach (var (width, height) in _sizes)
                {
                    (window.Width, window.Height) = (width, height);
                    await Count(counter, $"{width} x {height}, {name}");
                }
            }
        });
    }

    /// <summary>24 units, about six shots in the air at once, hits and smoke.</summary>
    public static void MeasureBattle() => Run(["--gallery", "battle"], async (window, counter) =>
    {
        Scenes.Find<SampleFight>()!.SecondsBetweenShots = 0.1f;
        foreach (var (width, height) in _sizes)
        {
            (window.Width, window.Height) = (width, height);
            await Count(counter, $"{width} x {height}, battle");
        }
    });

    public static void Run(IReadOnlyList<string> options, Func<MainWindow, FrameCounter, Task> measure)
    {
        Desktop.Program.Options = StartOptions.Parse(options, out _)!;
        Desktop.Program.BuildAvaloniaApp()
            .AfterSetup(_ => Dispatcher.UIThread.Post(Begin, DispatcherPriority.Background))
            .StartWithClassicDesktopLifetime([]);

        async void Begin()
        {
            var lifetime = (IClassicDesktopStyleApplicationLifetime)Application.Current!.ApplicationLifetime!;
            var window = (MainWindow)lifetime.MainWindow!;
            var counter = new FrameCounter();
            await Task.Delay(TimeSpan.FromSeconds(SecondsToStart));
            window.Layer.Children.Add(counter);
            await measure(window, counter);
            lifetime.Shutdown();
        }
    }

    private static async Task MeasureMap(MainWindow window, FrameCounter counter)
    {
        new SceneObject("Tour").AddComponent<MapTour>();
        var armies = MarchingArmy.MakeAll(Armies);

        foreach (var (width, height, view, zoom) in _runs)
        {
            (window.Width, window.Height) = (width, height);
            WorldMap.Current!.Zoom = zoom;
            armies.ForEach(army => army.Settle(Middle, zoom / 2));
            await Count(counter, $"{width} x {height}, {view}");
        }
    }

    private static async Task Count(FrameCounter counter, string view)
    {
        await Task.Delay(TimeSpan.FromSeconds(SecondsToSettle));
        var (frames, work, start) = (counter.Frames, WorkOfThreads(), Stopwatch.GetTimestamp());
        await Task.Delay(TimeSpan.FromSeconds(SecondsMeasured));
        frames = counter.Frames - frames;
        var rate = frames / Stopwatch.GetElapsedTime(start).TotalSeconds;
        var busiest = WorkOfThreads().Max(thread => thread.Value - work.GetValueOrDefault(thread.Key)) / frames;
        var memory = Process.GetCurrentProcess().WorkingSet64 >> 20;
        Console.WriteLine($"{view}: {rate:F1} frames a second, {busiest:F1} ms each, {memory} MB");
    }

    /// <summary>The milliseconds that each thread has worked so far.</summary>
    private static Dictionary<int, double> WorkOfThreads() =>
        Process.GetCurrentProcess().Threads.Cast<ProcessThread>().ToDictionary(thread => thread.Id, thread => thread.TotalProcessorTime.TotalMilliseconds);

    /// <summary>A control that sees every frame that is drawn.</summary>
    internal sealed class FrameCounter : Control, ICustomDrawOperation
    {
        private int _frames;

        public FrameCounter()
        {
            IsHitTestVisible = false;
            ZIndex = int.MaxValue;
        }

        public int Frames => Volatile.Read(ref _frames);

        Rect ICustomDrawOperation.Bounds => new(0, 0, 1280, 720);

        public override void Render(DrawingContext context) => context.Custom(this);

        public void Render(ImmediateDrawingContext context) => Interlocked.Increment(ref _frames);

        public bool HitTest(Point point) => false;

        public bool Equals(ICustomDrawOperation? other) => ReferenceEquals(this, other);

        public void Dispose()
        {
        }
    }
}
