using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class ToastPopUpView : UserControl
{
    public ToastPopUpView() => InitializeComponent();
}
