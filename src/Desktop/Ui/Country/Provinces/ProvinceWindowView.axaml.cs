using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Provinces;

public sealed partial class ProvinceWindowView : UserControl
{
    public ProvinceWindowView() => InitializeComponent();
}
