using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.PlayerCountry;

public sealed partial class PlayerCountryStatView : UserControl
{
    public PlayerCountryStatView() => InitializeComponent();
}
