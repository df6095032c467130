using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class ChoiceList : UserControl
{
    public ChoiceList() => InitializeComponent();
}
