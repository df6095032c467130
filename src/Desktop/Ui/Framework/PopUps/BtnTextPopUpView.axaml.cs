using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class BtnTextPopUpView : UserControl
{
    public BtnTextPopUpView() => InitializeComponent();
}
