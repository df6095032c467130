/*
 * Loads the markup of a stored switch when it is constructed.
 */
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Menu;

public sealed partial class StoredSwitchView : UserControl
{
    public StoredSwitchView() => InitializeComponent();
}
