/*
 * Only loads its markup; no behaviour is added in code.
 */
using Avalonia.Controls;

namespace Kestrava.Desktop.Workshop.Provinces;

public sealed partial class GameLogicView : UserControl
{
    public GameLogicView() => InitializeComponent();
}
