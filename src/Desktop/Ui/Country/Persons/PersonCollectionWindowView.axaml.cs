using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class PersonCollectionWindowView : UserControl
{
    public PersonCollectionWindowView() => InitializeComponent();
}
