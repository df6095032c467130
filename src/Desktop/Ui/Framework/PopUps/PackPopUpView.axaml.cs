using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class PackPopUpView : UserControl
{
    public PackPopUpView() => InitializeComponent();
}
