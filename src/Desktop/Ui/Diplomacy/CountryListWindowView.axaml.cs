using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Diplomacy;

public sealed partial class CountryListWindowView : UserControl
{
    public CountryListWindowView() => InitializeComponent();
}
