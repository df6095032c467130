using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class NewRankView : UserControl
{
    public NewRankView() => InitializeComponent();
}
