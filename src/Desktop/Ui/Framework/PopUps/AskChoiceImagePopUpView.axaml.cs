using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class AskChoiceImagePopUpView : UserControl
{
    public AskChoiceImagePopUpView() => InitializeComponent();
}
