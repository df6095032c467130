using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Gallery;

public sealed partial class WidgetSheetView : UserControl
{
    public WidgetSheetView() => InitializeComponent();
}
