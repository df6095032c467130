/*
 * Loads the view's markup and adds no behaviour to it.
 */
using Avalonia.Controls;

namespace Kestrava.Desktop.Workshop.Provinces;

public sealed partial class GameLogic2View : UserControl
{
    public GameLogic2View() => InitializeComponent();
}
