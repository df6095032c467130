using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

public sealed partial class AnswerButtons : UserControl
{
    public AnswerButtons() => InitializeComponent();
}
