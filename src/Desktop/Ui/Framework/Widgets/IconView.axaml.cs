using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.Widgets;

public sealed partial class IconView : UserControl
{
    public IconView() => InitializeComponent();
}
