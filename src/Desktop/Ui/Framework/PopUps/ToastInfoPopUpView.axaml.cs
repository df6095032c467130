using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

public sealed partial class ToastInfoPopUpView : UserControl
{
    public ToastInfoPopUpView() => InitializeComponent();
}
