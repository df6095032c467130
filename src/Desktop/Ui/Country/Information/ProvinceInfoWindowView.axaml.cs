using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class ProvinceInfoWindowView : UserControl
{
    public ProvinceInfoWindowView() => InitializeComponent();
}
