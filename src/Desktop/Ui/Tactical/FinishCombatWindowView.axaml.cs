/*
 * Loads the markup of the window that finishes a combat.
 */
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Tactical;

public sealed partial class FinishCombatWindowView : UserControl
{
    public FinishCombatWindowView() => InitializeComponent();
}
