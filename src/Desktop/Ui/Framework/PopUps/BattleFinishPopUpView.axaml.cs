using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class BattleFinishPopUpView : UserControl
{
    public BattleFinishPopUpView() => InitializeComponent();
}
