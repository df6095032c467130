using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Kestrava.Ui.Framework;

namespace Kestrava.Desktop.Ui.Framework;

/// <summary>Gives way as soon as the player presses anything else.</summary>
public sealed partial class ResourceInfoWindowView : UserControl
{
    private TopLevel? _window;

    public ResourceInfoWindowView() => InitializeComponent();

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        _window = TopLevel.GetTopLevel(this);
        _window?.AddHandler(PointerPressedEvent, Dismiss, RoutingStrategies.Tunnel);
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnDetachedFromVisualTree(e);
        _window?.RemoveHandler(PointerPressedEvent, Dismiss);
    }

    private void Dismiss(object? sender, PointerPressedEventArgs e) => (DataContext as ResourceInfoWindowUI)?.Dismiss();
}
