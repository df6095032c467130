using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class TapRippleView : UserControl
{
    public TapRippleView() => InitializeComponent();
}
