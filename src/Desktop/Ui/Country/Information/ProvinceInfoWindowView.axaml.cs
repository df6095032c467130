using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Information;

public sealed partial class ProvinceInfoWindowView : UserControl
{
    public ProvinceInfoWindowView() => InitializeComponent();
}
