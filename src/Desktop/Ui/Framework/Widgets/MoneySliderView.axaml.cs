using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class MoneySliderView : UserControl
{
    public MoneySliderView() => InitializeComponent();
}
