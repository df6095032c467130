using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country.Research;

public sealed partial class TechTreeWindowView : UserControl
{
    public TechTreeWindowView() => InitializeComponent();
}
