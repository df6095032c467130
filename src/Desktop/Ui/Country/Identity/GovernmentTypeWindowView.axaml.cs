using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class GovernmentTypeWindowView : UserControl
{
    public GovernmentTypeWindowView() => InitializeComponent();
}
