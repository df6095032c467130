using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class WikiWindowView : UserControl
{
    public WikiWindowView() => InitializeComponent();
}
