using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Diplomacy;

public sealed partial class OtherCountryInfoWindowView : UserControl
{
    public OtherCountryInfoWindowView() => InitializeComponent();
}
