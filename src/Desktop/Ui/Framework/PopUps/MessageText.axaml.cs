using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class MessageText : UserControl
{
    public MessageText() => InitializeComponent();
}
