using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class GovernmentWindowView : UserControl
{
    public GovernmentWindowView() => InitializeComponent();
}
