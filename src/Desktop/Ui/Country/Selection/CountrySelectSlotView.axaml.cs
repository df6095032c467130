using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Selection;

public sealed partial class CountrySelectSlotView : UserControl
{
    public CountrySelectSlotView() => InitializeComponent();
}
