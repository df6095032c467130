using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class CountrySelectionWindowView : UserControl
{
    public CountrySelectionWindowView() => InitializeComponent();
}
