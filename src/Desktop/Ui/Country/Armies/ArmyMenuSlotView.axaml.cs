using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class ArmyMenuSlotView : UserControl
{
    public ArmyMenuSlotView() => InitializeComponent();
}
