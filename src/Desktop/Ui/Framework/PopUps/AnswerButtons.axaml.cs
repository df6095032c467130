using Avalonia;
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class AnswerButtons : UserControl
{
    public AnswerButtons() => InitializeComponent();

    /// <summary>A row or a button that keeps its width would leave a longer word in the room of the last one.</summary>
    protected override Size ArrangeOverride(Size finalSize)
    {
        _row.InvalidateArrange();
        _acceptButton.Presenter?.InvalidateArrange();
        return base.ArrangeOverride(finalSize);
    }
}
