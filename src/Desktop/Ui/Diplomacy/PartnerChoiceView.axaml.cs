using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Diplomacy;

public sealed partial class PartnerChoiceView : UserControl
{
    public PartnerChoiceView() => InitializeComponent();
}
