using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

public sealed partial class AskChoiceImagePopUpView : UserControl
{
    public AskChoiceImagePopUpView() => InitializeComponent();
}
