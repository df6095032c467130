using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Gallery;

public sealed partial class WidgetRowView : UserControl
{
    public WidgetRowView() => InitializeComponent();
}
