using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class PlayerCountryStatView : UserControl
{
    public PlayerCountryStatView() => InitializeComponent();
}
