using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Menu;

public sealed partial class NameAndRankSlotView : UserControl
{
    public NameAndRankSlotView() => InitializeComponent();
}
