using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class AlarmSlotView : UserControl
{
    public AlarmSlotView() => InitializeComponent();
}
