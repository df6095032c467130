/*
 * Loads the combat model's markup; no other work happens here.
 */
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Tactical;

public sealed partial class CombatModelView : UserControl
{
    public CombatModelView() => InitializeComponent();
}
