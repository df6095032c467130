using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class ArmyUnitSlotView : UserControl
{
    public ArmyUnitSlotView() => InitializeComponent();
}
