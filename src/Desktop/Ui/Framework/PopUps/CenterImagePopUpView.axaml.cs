using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class CenterImagePopUpView : UserControl
{
    public CenterImagePopUpView() => InitializeComponent();
}
