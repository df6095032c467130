/*
 * Loads the start problem's markup; what it tells comes from elsewhere.
 */
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Startup;

public sealed partial class StartProblemView : UserControl
{
    public StartProblemView() => InitializeComponent();
}
