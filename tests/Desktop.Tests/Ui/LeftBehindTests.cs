using System.Runtime.CompilerServices;
using Avalonia.Headless.XUnit;
using Avalonia.VisualTree;
using Kestrava.Desktop.Tactical;
using Kestrava.Engine;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;
using Kestrava.Ui.Framework;

namespace Kestrava.Desktop.Tests.Ui;

public sealed class LeftBehindTests : WindowTest
{
    [AvaloniaFact]
    public void The_window_lets_go_of_a_game_that_was_left()
    {
        Open("pause");
        var seen = LookAtAllWindowsAndLeave();
        Run(1);
        // A picture that is still being painted knows whom it is for.
        RunUntil(() => PaintedPictures.IsSettled);

        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        var left = seen.Where(view => view.Target is Avalonia.Visual visual && !visual.IsAttachedToVisualTree()).Select(view => view.Target!.GetType().Name);
        Assert.Empty(left.Order());
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private List<WeakReference> LookAtAllWindowsAndLeave()
    {
        foreach (var window in AllServices.Container.Get<IUIFactory>().windowsGameHolder!.windows.ToArray())
        {
            window.Open();
            Run(0.1);
        }
        List<WeakReference> seen = [.. Window.Layer.Children.Select(view => new WeakReference(view))];
        AllServices.Container.Get<IGameFactory>().MapGameController!.LeaveToMenu();
        RunUntil(() => Scenes.ActiveName == "MenuScene");
        return seen;
    }
}
