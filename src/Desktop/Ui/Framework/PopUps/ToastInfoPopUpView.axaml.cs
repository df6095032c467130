using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class ToastInfoPopUpView : UserControl
{
    public ToastInfoPopUpView() => InitializeComponent();
}
