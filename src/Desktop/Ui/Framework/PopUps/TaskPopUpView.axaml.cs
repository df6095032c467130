using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class TaskPopUpView : UserControl
{
    public TaskPopUpView() => InitializeComponent();
}
