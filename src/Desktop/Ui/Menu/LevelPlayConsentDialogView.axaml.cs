using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Menu;

public sealed partial class LevelPlayConsentDialogView : UserControl
{
    public LevelPlayConsentDialogView() => InitializeComponent();
}
