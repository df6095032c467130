using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

public sealed partial class LowSidePopUpView : UserControl
{
    public LowSidePopUpView() => InitializeComponent();
}
