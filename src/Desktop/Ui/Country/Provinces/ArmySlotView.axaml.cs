using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Provinces;

public sealed partial class ArmySlotView : UserControl
{
    public ArmySlotView() => InitializeComponent();
}
