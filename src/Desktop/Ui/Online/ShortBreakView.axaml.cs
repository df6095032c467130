/*
 * Loads the short break's markup; its constructor does nothing else.
 */
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Online;

public sealed partial class ShortBreakView : UserControl
{
    public ShortBreakView() => InitializeComponent();
}
