using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

public sealed partial class CenterImagePopUpView : UserControl
{
    public CenterImagePopUpView() => InitializeComponent();
}
