using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class CountrySelectShortInfoWindowView : UserControl
{
    public CountrySelectShortInfoWindowView() => InitializeComponent();
}
