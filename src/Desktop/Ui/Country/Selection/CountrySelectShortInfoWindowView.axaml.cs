using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Selection;

public sealed partial class CountrySelectShortInfoWindowView : UserControl
{
    public CountrySelectShortInfoWindowView() => InitializeComponent();
}
