using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Persons;

public sealed partial class GovernmentWindowView : UserControl
{
    public GovernmentWindowView() => InitializeComponent();
}
