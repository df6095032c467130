using Avalonia;
using Avalonia.Controls;
using Avalonia.Threading;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class NameWindowView : UserControl
{
    public NameWindowView() => InitializeComponent();

    /// <summary>The player can type at once.</summary>
    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == IsVisibleProperty && IsVisible)
            Dispatcher.UIThread.Post(() => _inputName.Focus());
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        Dispatcher.UIThread.Post(() => _inputName.Focus());
    }
}
