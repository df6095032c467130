using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Menu;

public sealed partial class GameRegimeWindowView : UserControl
{
    public GameRegimeWindowView() => InitializeComponent();
}
