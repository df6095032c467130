using Avalonia;
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui;

/// <summary>
/// Takes a scrolled area back to its beginning whenever the bound value changes, such as when its window opens:
/// <c>&lt;ScrollViewer ui:BackToTop.When="{Binding IsActiveAndEnabled}"&gt;</c>.
/// </summary>
public sealed class BackToTop
{
    public static readonly AttachedProperty<object?> WhenProperty =
        AvaloniaProperty.RegisterAttached<BackToTop, ScrollViewer, object?>("When");

    static BackToTop() => WhenProperty.Changed.AddClassHandler<ScrollViewer>((area, _) => area.Offset = default);

    private BackToTop()
    {
    }

    public static object? GetWhen(ScrollViewer area) => area.GetValue(WhenProperty);

    public static void SetWhen(ScrollViewer area, object? value) => area.SetValue(WhenProperty, value);
}
