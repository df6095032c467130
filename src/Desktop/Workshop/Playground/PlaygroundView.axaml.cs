/*
 * Hosts the field's picture and has it repainted whenever a frame is shown, as nothing else here
 * requests it.
 */
using Avalonia.Controls;
using Kestrava.Desktop.Ui;

namespace Kestrava.Desktop.Workshop.Playground;

public sealed partial class PlaygroundView : UserControl, ILiveView
{
    public PlaygroundView() => InitializeComponent();

    public bool IsSettled => true;

    public void ShowFrame() => Picture.InvalidateVisual();
}
