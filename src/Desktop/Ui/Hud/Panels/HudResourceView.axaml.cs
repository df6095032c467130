using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class HudResourceView : UserControl
{
    public HudResourceView() => InitializeComponent();
}
