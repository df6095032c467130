using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Menu;

public sealed partial class DailyRewardWindowView : UserControl
{
    public DailyRewardWindowView() => InitializeComponent();
}
