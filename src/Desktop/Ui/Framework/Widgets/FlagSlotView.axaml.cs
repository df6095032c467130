using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class FlagSlotView : UserControl
{
    public FlagSlotView() => InitializeComponent();
}
