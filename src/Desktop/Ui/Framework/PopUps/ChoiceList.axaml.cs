using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

public sealed partial class ChoiceList : UserControl
{
    public ChoiceList() => InitializeComponent();
}
