using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class ProvinceSlotView : UserControl
{
    public ProvinceSlotView() => InitializeComponent();
}
