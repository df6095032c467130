using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.Widgets;

public sealed partial class ResourceInfoWindowView : UserControl
{
    public ResourceInfoWindowView() => InitializeComponent();
}
