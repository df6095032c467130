using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

public sealed partial class ImagePopUpView : UserControl
{
    public ImagePopUpView() => InitializeComponent();
}
