using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud.Panels;

public sealed partial class HudWindowButtonView : UserControl
{
    public HudWindowButtonView() => InitializeComponent();
}
