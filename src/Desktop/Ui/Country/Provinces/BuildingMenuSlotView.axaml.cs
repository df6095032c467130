using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Provinces;

public sealed partial class BuildingMenuSlotView : UserControl
{
    public BuildingMenuSlotView() => InitializeComponent();
}
