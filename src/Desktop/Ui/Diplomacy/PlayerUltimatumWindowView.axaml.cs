using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Diplomacy;

public sealed partial class PlayerUltimatumWindowView : UserControl
{
    public PlayerUltimatumWindowView() => InitializeComponent();
}
