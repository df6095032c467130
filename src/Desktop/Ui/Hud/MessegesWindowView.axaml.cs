using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class MessegesWindowView : UserControl
{
    public MessegesWindowView() => InitializeComponent();
}
