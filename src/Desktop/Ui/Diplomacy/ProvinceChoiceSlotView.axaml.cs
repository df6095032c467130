using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Diplomacy;

public sealed partial class ProvinceChoiceSlotView : UserControl
{
    public ProvinceChoiceSlotView() => InitializeComponent();
}
