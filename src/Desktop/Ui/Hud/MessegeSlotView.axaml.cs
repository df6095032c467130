using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Hud;

public sealed partial class MessegeSlotView : UserControl
{
    public MessegeSlotView() => InitializeComponent();
}
