using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Persons;

public sealed partial class MinistrySlotView : UserControl
{
    public MinistrySlotView() => InitializeComponent();
}
