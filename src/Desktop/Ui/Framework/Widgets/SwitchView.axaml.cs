using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.Widgets;

public sealed partial class SwitchView : UserControl
{
    public SwitchView() => InitializeComponent();
}
