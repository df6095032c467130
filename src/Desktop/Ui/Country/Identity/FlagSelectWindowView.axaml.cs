using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class FlagSelectWindowView : UserControl
{
    public FlagSelectWindowView() => InitializeComponent();
}
