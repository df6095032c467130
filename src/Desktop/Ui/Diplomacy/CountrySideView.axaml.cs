using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Diplomacy;

public sealed partial class CountrySideView : UserControl
{
    public CountrySideView() => InitializeComponent();
}
