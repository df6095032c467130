using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

public sealed partial class BtnTextPopUpView : UserControl
{
    public BtnTextPopUpView() => InitializeComponent();
}
