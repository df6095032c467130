using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

public sealed partial class ChoiceSlotView : UserControl
{
    public ChoiceSlotView() => InitializeComponent();
}
