/*
 * Loads the selection window's markup and keeps no state here.
 */
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Tactical;

public sealed partial class TurnBaseSelectionWindowView : UserControl
{
    public TurnBaseSelectionWindowView() => InitializeComponent();
}
