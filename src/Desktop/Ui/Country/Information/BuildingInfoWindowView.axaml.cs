using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class BuildingInfoWindowView : UserControl
{
    public BuildingInfoWindowView() => InitializeComponent();
}
