using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class PlayerCountryInfoView : UserControl
{
    public PlayerCountryInfoView() => InitializeComponent();
}
