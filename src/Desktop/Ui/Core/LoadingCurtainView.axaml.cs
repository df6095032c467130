using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Core;

public sealed partial class LoadingCurtainView : UserControl
{
    public LoadingCurtainView() => InitializeComponent();
}
