using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Menu;

public sealed partial class LanguageWindowView : UserControl
{
    public LanguageWindowView() => InitializeComponent();
}
