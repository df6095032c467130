using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class GeneralSlotView : UserControl
{
    public GeneralSlotView() => InitializeComponent();
}
