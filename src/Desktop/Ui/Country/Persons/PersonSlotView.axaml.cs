using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Persons;

public sealed partial class PersonSlotView : UserControl
{
    public PersonSlotView() => InitializeComponent();
}
