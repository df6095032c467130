using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

public sealed partial class ToastPopUpView : UserControl
{
    public ToastPopUpView() => InitializeComponent();
}
