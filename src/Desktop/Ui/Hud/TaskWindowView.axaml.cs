using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class TaskWindowView : UserControl
{
    public TaskWindowView() => InitializeComponent();
}
