using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class CountrySelectSlotView : UserControl
{
    public CountrySelectSlotView() => InitializeComponent();
}
