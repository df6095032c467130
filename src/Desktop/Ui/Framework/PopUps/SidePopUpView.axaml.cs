using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

public sealed partial class SidePopUpView : UserControl
{
    public SidePopUpView() => InitializeComponent();
}
