using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

public sealed partial class MessageText : UserControl
{
    public MessageText() => InitializeComponent();
}
