using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.Widgets;

public sealed partial class ClickableFlagView : UserControl
{
    public ClickableFlagView() => InitializeComponent();
}
