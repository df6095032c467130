using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class IconView : UserControl
{
    public IconView() => InitializeComponent();
}
