using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Kestrava.Desktop.Ui;

/// <summary>A notch of the wheel moves a list by a good part of what it shows, so that long ones are crossed in moments.</summary>
internal static class WheelScroll
{
    private const double ShareOfView = 0.25;

    public static void Register() =>
        InputElement.PointerWheelChangedEvent.AddClassHandler<ScrollViewer>(Scroll, RoutingStrategies.Tunnel);

    private static void Scroll(ScrollViewer area, PointerWheelEventArgs e)
    {
        if (area.Extent.Height <= area.Viewport.Height)
            return;
        area.Offset = area.Offset.WithY(area.Offset.Y - e.Delta.Y * area.Viewport.Height * ShareOfView);
        e.Handled = true;
    }
}
