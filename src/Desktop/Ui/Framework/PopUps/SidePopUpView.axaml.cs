using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class SidePopUpView : UserControl
{
    public SidePopUpView() => InitializeComponent();
}
