using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class SmallPopUpView : UserControl
{
    public SmallPopUpView() => InitializeComponent();
}
