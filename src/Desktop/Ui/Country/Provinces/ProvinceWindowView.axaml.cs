using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class ProvinceWindowView : UserControl
{
    public ProvinceWindowView() => InitializeComponent();
}
