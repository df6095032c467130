using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class TapRippleView : Canvas
{
    public TapRippleView() => InitializeComponent();
}
