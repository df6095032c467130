using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class UpSpeedPinView : Canvas
{
    public UpSpeedPinView() => InitializeComponent();
}
