using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Persons;

public sealed partial class PersonalSelectionWindowView : UserControl
{
    public PersonalSelectionWindowView() => InitializeComponent();
}
