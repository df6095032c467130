using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class ChoiceSlotView : UserControl
{
    public ChoiceSlotView() => InitializeComponent();
}
