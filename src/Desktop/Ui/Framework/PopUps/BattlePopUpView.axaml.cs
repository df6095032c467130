using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class BattlePopUpView : UserControl
{
    public BattlePopUpView() => InitializeComponent();
}
