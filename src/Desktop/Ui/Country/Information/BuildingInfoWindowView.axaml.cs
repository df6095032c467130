using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Information;

public sealed partial class BuildingInfoWindowView : UserControl
{
    public BuildingInfoWindowView() => InitializeComponent();
}
