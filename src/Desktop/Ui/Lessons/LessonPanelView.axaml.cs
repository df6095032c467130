using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Lessons;

public sealed partial class LessonPanelView : UserControl
{
    public LessonPanelView() => InitializeComponent();
}
