using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Diplomacy;

public sealed partial class DiplomacyWindowView : UserControl
{
    public DiplomacyWindowView() => InitializeComponent();
}
