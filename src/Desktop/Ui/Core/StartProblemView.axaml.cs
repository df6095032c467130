using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Core;

public sealed partial class StartProblemView : UserControl
{
    public StartProblemView() => InitializeComponent();
}
