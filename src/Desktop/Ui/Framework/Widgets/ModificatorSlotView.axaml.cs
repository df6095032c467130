using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.Widgets;

public sealed partial class ModificatorSlotView : UserControl
{
    public ModificatorSlotView() => InitializeComponent();
}
