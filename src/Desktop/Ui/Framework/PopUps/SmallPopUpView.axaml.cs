using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

public sealed partial class SmallPopUpView : UserControl
{
    public SmallPopUpView() => InitializeComponent();
}
