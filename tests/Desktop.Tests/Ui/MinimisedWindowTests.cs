using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Kestrava.Desktop.Ui.Gallery;

namespace Kestrava.Desktop.Tests.Ui;

public sealed class MinimisedWindowTests : WindowTest
{
    [AvaloniaFact]
    public void Time_stands_still_while_nobody_sees_the_map()
    {
        Open("hud");
        var time = SampleGame.Services.Time;
        time.NormalPlayTimeScale();
        var day = time.AllDayCounter;
        Window.WindowState = WindowState.Minimized;
        Run(5);
        Assert.Equal(day, time.AllDayCounter);

        Window.WindowState = WindowState.Normal;
        Run(5);
        Assert.NotEqual(day, time.AllDayCounter);
    }
}
