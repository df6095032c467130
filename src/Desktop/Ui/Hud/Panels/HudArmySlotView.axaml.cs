using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud.Panels;

public sealed partial class HudArmySlotView : UserControl
{
    public HudArmySlotView() => InitializeComponent();
}
