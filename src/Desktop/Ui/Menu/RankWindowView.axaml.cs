/*
 * Loads the rank window's markup and adds no behaviour here.
 */
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Menu;

public sealed partial class RankWindowView : UserControl
{
    public RankWindowView() => InitializeComponent();
}
