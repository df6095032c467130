using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class SwitchView : UserControl
{
    public SwitchView() => InitializeComponent();
}
