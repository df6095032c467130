using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class SpeakerView : UserControl
{
    public SpeakerView() => InitializeComponent();
}
