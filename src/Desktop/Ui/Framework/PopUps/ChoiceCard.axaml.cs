using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class ChoiceCard : UserControl
{
    public ChoiceCard() => InitializeComponent();
}
