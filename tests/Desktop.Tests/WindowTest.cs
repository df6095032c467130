using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Input;
using Avalonia.Media.Imaging;
using Avalonia.Threading;
using Avalonia.VisualTree;
using Kestrava.Desktop.Ui.Gallery;
using Kestrava.Engine.Tests;

namespace Kestrava.Desktop.Tests;

/// <summary>Gives each test the game's window over a fresh engine.</summary>
public abstract class WindowTest : EngineTest
{
    private const int MostMilliseconds = 60_000;

    protected WindowTest()
    {
        Window = new MainWindow { Width = 1280, Height = 720 };
        Window.Show();
    }

    protected MainWindow Window { get; }

    public override void Dispose()
    {
        Window.Close();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Opens a ready-made state of the gallery. No time passes while the map is painted, so that pictures can be compared with earlier ones.</summary>
    protected void Open(string exhibit)
    {
        Exhibits.Open(exhibit);
        Run(0.1);
        RunUntil(() => Window.Layer.IsSettled, secondsPerFrame: 0);
    }

    /// <summary>Lets the game and its window run for the given seconds.</summary>
    protected void Run(double seconds)
    {
        for (var passed = 0.0; passed < seconds; passed += 1 / 60.0)
            RunFrame(1 / 60.0);
    }

    /// <summary>Lets game and window run until something has happened that other threads work on, such as painting.</summary>
    protected void RunUntil(Func<bool> condition, double secondsPerFrame = 1 / 60.0)
    {
        var end = Environment.TickCount64 + MostMilliseconds;
        do
        {
            Assert.True(Environment.TickCount64 < end, "It did not happen in time.");
            RunFrame(secondsPerFrame);
            Thread.Sleep(5);
        }
        while (!condition());
    }

    /// <summary>The visible control of a name or class, wherever it stands.</summary>
    protected T Find<T>(string nameOrClass) where T : Control =>
        Window.GetVisualDescendants().OfType<T>().Last(
            control => control.IsEffectivelyVisible && (control.Name == nameOrClass || control.Classes.Contains(nameOrClass)));

    protected Rect PlaceOf(Control control) => new Rect(control.Bounds.Size).TransformToAABB(control.TransformToVisual(Window)!.Value);

    protected void Click(Control control) => Click(PlaceOf(control).Center);

    protected void Click(Point point)
    {
        Window.MouseMove(point);
        Window.MouseDown(point, MouseButton.Left);
        Window.MouseUp(point, MouseButton.Left);
    }

    /// <summary>Writes what the window shows to artifacts/pictures, for people to look at.</summary>
    protected WriteableBitmap TakePicture(string name)
    {
        var picture = Window.CaptureRenderedFrame()!;
        var folder = Directory.CreateDirectory(Path.Combine(FindRepository(), "artifacts", "pictures"));
        picture.Save(Path.Combine(folder.FullName, $"{name}.png"), new PngBitmapEncoderOptions());
        return picture;
    }

    private void RunFrame(double seconds)
    {
        Window.RunFrame(seconds);
        Dispatcher.UIThread.RunJobs();
    }

    private static string FindRepository()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Kestrava.slnx")))
            folder = folder.Parent!;
        return folder.FullName;
    }
}
