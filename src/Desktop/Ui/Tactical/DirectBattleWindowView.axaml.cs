/*
 * Loads the direct battle window's markup and handles no events here.
 */
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Tactical;

public sealed partial class DirectBattleWindowView : UserControl
{
    public DirectBattleWindowView() => InitializeComponent();
}
