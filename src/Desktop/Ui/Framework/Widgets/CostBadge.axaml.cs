using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.Widgets;

public sealed partial class CostBadge : UserControl
{
    public CostBadge() => InitializeComponent();
}
