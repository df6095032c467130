using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud.Pause;

public sealed partial class MapSettingView : UserControl
{
    public MapSettingView() => InitializeComponent();
}
