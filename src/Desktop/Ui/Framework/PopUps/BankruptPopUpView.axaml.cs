using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class BankruptPopUpView : UserControl
{
    public BankruptPopUpView() => InitializeComponent();
}
