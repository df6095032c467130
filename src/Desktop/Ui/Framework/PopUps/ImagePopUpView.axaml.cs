using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class ImagePopUpView : UserControl
{
    public ImagePopUpView() => InitializeComponent();
}
