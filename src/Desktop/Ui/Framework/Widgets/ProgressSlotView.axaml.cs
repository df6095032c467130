using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.Widgets;

public sealed partial class ProgressSlotView : UserControl
{
    public ProgressSlotView() => InitializeComponent();
}
