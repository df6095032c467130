using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class PersonSlotView : UserControl
{
    public PersonSlotView() => InitializeComponent();
}
