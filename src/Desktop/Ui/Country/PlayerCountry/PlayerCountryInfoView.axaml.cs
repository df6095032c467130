using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.PlayerCountry;

public sealed partial class PlayerCountryInfoView : UserControl
{
    public PlayerCountryInfoView() => InitializeComponent();
}
