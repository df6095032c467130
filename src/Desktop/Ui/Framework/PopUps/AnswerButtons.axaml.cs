using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class AnswerButtons : UserControl
{
    public AnswerButtons() => InitializeComponent();
}
