using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud.Pause;

public sealed partial class SettingWindowView : UserControl
{
    public SettingWindowView() => InitializeComponent();
}
