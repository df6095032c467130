using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class MinistrySlotView : UserControl
{
    public MinistrySlotView() => InitializeComponent();
}
