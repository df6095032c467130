using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Menu;

public sealed partial class GlobalSettingWindowView : UserControl
{
    public GlobalSettingWindowView() => InitializeComponent();
}
