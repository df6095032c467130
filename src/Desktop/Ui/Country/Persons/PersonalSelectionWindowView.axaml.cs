using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class PersonalSelectionWindowView : UserControl
{
    public PersonalSelectionWindowView() => InitializeComponent();
}
