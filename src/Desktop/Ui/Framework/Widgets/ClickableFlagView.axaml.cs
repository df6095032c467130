using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class ClickableFlagView : UserControl
{
    public ClickableFlagView() => InitializeComponent();
}
