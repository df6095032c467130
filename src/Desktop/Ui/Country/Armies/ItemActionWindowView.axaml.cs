using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Country;

public sealed partial class ItemActionWindowView : UserControl
{
    public ItemActionWindowView() => InitializeComponent();
}
