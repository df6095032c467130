using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class ProgressSlotView : UserControl
{
    public ProgressSlotView() => InitializeComponent();
}
