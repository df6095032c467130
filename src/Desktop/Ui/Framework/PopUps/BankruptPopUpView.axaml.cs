using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.PopUps;

public sealed partial class BankruptPopUpView : UserControl
{
    public BankruptPopUpView() => InitializeComponent();
}
