using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

public sealed partial class AskChoiceNoDescriptionPopUpView : UserControl
{
    public AskChoiceNoDescriptionPopUpView() => InitializeComponent();
}
