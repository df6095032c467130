using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class BigPopUpView : UserControl
{
    public BigPopUpView() => InitializeComponent();
}
