using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class AdvisorPortrait : UserControl
{
    public AdvisorPortrait() => InitializeComponent();
}
