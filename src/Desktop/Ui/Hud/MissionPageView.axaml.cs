using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class MissionPageView : UserControl
{
    public MissionPageView() => InitializeComponent();
}
