using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Persons;

public sealed partial class PersonCollectionWindowView : UserControl
{
    public PersonCollectionWindowView() => InitializeComponent();
}
