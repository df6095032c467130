using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud.Panels;

public sealed partial class AlarmSlotView : UserControl
{
    public AlarmSlotView() => InitializeComponent();
}
