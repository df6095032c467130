using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class CostBadge : UserControl
{
    public CostBadge() => InitializeComponent();
}
