using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class SettingWindowView : UserControl
{
    public SettingWindowView() => InitializeComponent();
}
