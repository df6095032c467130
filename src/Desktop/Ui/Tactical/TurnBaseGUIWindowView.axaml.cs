/*
 * Loads this window's markup; the constructor has no other step.
 */
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Tactical;

public sealed partial class TurnBaseGUIWindowView : UserControl
{
    public TurnBaseGUIWindowView() => InitializeComponent();
}
