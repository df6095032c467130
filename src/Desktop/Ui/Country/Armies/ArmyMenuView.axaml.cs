using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class ArmyMenuView : UserControl
{
    public ArmyMenuView() => InitializeComponent();
}
