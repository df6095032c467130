using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class TechTreeWindowView : UserControl
{
    public TechTreeWindowView() => InitializeComponent();
}
