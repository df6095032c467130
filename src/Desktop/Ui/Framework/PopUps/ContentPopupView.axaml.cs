using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class ContentPopupView : UserControl
{
    public ContentPopupView() => InitializeComponent();
}
