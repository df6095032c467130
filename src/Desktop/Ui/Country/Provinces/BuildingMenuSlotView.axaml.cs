using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class BuildingMenuSlotView : UserControl
{
    public BuildingMenuSlotView() => InitializeComponent();
}
