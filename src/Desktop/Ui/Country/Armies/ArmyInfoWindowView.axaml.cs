using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class ArmyInfoWindowView : UserControl
{
    public ArmyInfoWindowView() => InitializeComponent();
}
