using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class BuildingsWindowView : UserControl
{
    public BuildingsWindowView() => InitializeComponent();
}
