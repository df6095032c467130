using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Provinces;

public sealed partial class BuildingSlotView : UserControl
{
    public BuildingSlotView() => InitializeComponent();
}
