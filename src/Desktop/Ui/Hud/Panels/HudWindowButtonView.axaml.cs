using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class HudWindowButtonView : UserControl
{
    public HudWindowButtonView() => InitializeComponent();
}
