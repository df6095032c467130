using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class PlayerCountryWindowView : UserControl
{
    public PlayerCountryWindowView() => InitializeComponent();
}
