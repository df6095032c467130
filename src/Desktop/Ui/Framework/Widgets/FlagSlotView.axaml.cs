using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.Widgets;

public sealed partial class FlagSlotView : UserControl
{
    public FlagSlotView() => InitializeComponent();
}
