using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class TaskPicture : UserControl
{
    public TaskPicture() => InitializeComponent();
}
