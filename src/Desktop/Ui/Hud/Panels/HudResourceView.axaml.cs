using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud.Panels;

public sealed partial class HudResourceView : UserControl
{
    public HudResourceView() => InitializeComponent();
}
