using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class HudView : UserControl
{
    public HudView() => InitializeComponent();
}
