using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Identity;

public sealed partial class FlagSelectWindowView : UserControl
{
    public FlagSelectWindowView() => InitializeComponent();
}
