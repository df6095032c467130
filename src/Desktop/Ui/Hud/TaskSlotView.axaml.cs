using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class TaskSlotView : UserControl
{
    public TaskSlotView() => InitializeComponent();
}
