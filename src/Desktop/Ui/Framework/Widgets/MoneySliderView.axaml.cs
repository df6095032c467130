using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework.Widgets;

public sealed partial class MoneySliderView : UserControl
{
    public MoneySliderView() => InitializeComponent();
}
