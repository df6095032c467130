using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class TimeWindowView : UserControl
{
    public TimeWindowView() => InitializeComponent();
}
