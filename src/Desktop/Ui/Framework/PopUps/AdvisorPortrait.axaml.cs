using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

public sealed partial class AdvisorPortrait : UserControl
{
    public AdvisorPortrait() => InitializeComponent();
}
