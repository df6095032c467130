using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Identity;

public sealed partial class GovernmentTypeWindowView : UserControl
{
    public GovernmentTypeWindowView() => InitializeComponent();
}
