using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class TechBranchSlotView : UserControl
{
    public TechBranchSlotView() => InitializeComponent();
}
