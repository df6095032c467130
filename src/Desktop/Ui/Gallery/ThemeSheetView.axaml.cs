using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Gallery;

public sealed partial class ThemeSheetView : UserControl
{
    public ThemeSheetView() => InitializeComponent();
}
