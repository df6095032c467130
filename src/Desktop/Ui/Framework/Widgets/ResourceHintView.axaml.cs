using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class ResourceHintView : UserControl
{
    public ResourceHintView() => InitializeComponent();
}
