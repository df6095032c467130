using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class AskChoiceNoDescriptionPopUpView : UserControl
{
    public AskChoiceNoDescriptionPopUpView() => InitializeComponent();
}
