using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Selection;

public sealed partial class CountrySelectionWindowView : UserControl
{
    public CountrySelectionWindowView() => InitializeComponent();
}
