using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Research;

public sealed partial class TechBranchSlotView : UserControl
{
    public TechBranchSlotView() => InitializeComponent();
}
