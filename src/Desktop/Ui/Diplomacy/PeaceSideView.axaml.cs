using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Diplomacy;

public sealed partial class PeaceSideView : UserControl
{
    public PeaceSideView() => InitializeComponent();
}
