/*
 * Loads the save slot's markup; this half adds nothing else.
 */
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Menu;

public sealed partial class SaveSlotView : UserControl
{
    public SaveSlotView() => InitializeComponent();
}
