using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class CreateWindowView : UserControl
{
    public CreateWindowView() => InitializeComponent();
}
