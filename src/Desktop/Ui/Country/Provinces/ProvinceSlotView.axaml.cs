using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Provinces;

public sealed partial class ProvinceSlotView : UserControl
{
    public ProvinceSlotView() => InitializeComponent();
}
