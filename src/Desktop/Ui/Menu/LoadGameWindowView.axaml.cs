using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Menu;

public sealed partial class LoadGameWindowView : UserControl
{
    public LoadGameWindowView() => InitializeComponent();
}
