using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class HudArmySlotView : UserControl
{
    public HudArmySlotView() => InitializeComponent();
}
