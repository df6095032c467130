using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class ModificatorSlotView : UserControl
{
    public ModificatorSlotView() => InitializeComponent();
}
