/*
 * Hosts the board's picture, passes frames on to it and, while attached, hands it the keys that
 * arrive at the top level.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Kestrava.Desktop.Ui;

namespace Kestrava.Desktop.Workshop.Board;

public sealed partial class BoardWindowView : UserControl, ILiveView
{
    private TopLevel? _window;

    public BoardWindowView() => InitializeComponent();

    public bool IsSettled => true;

    public void ShowFrame() => Picture.ShowFrame();

    // The keys are meant for the board, whichever button was pressed last.
    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        // Kept so that detaching takes the handlers off the same top level. Left on, they would
        // keep the picture alive and steering.
        _window = TopLevel.GetTopLevel(this);
        _window!.KeyDown += Picture.Press;
        _window.KeyUp += Picture.Release;
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnDetachedFromVisualTree(e);
        _window!.KeyDown -= Picture.Press;
        _window.KeyUp -= Picture.Release;
    }
}
