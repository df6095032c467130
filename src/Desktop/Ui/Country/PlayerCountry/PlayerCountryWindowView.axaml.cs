using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.PlayerCountry;

public sealed partial class PlayerCountryWindowView : UserControl
{
    public PlayerCountryWindowView() => InitializeComponent();
}
