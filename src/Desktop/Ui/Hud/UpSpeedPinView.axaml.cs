using Avalonia;
using Avalonia.Controls;
using Kestrava.Game.Speech;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class UpSpeedPinView : Canvas
{
    public UpSpeedPinView() => InitializeComponent();

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == IsPointerOverProperty && DataContext is UpSpeedPin pin)
            pin.IsPointedAt = IsPointerOver;
    }
}
