using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class MapSettingView : UserControl
{
    public MapSettingView() => InitializeComponent();
}
