using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class QuickUnitView : UserControl
{
    public QuickUnitView() => InitializeComponent();
}
