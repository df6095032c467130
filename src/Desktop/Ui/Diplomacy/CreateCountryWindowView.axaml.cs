using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Diplomacy;

public sealed partial class CreateCountryWindowView : UserControl
{
    public CreateCountryWindowView() => InitializeComponent();
}
