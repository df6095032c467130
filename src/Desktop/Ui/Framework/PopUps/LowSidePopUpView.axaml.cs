using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class LowSidePopUpView : UserControl
{
    public LowSidePopUpView() => InitializeComponent();
}
