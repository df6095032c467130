using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class MediumPopUpView : UserControl
{
    public MediumPopUpView() => InitializeComponent();
}
