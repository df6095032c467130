using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Kestrava.Desktop.Map;
using Kestrava.Desktop.Ui;
using Kestrava.Workshop.Provinces;

namespace Kestrava.Desktop.Workshop.Provinces;

public sealed partial class ProvinceMergeView : UserControl, ILiveView
{
    public ProvinceMergeView() => InitializeComponent();

    public bool IsSettled => true;

    public void ShowFrame()
    {
        if (DataContext is ProvinceMerge tool && (Parent as Panel)?.Children.OfType<WorldMapView>().FirstOrDefault() is { } map)
            _land.Follow(tool, map);
    }

    protected override void OnAttachedToVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnAttachedToVisualTree(e);
        TopLevel.GetTopLevel(this)!.KeyDown += TellKey;
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnDetachedFromVisualTree(e);
        TopLevel.GetTopLevel(this)!.KeyDown -= TellKey;
    }

    private void TellKey(object? sender, KeyEventArgs e)
    {
        if (e.Key is >= Key.A and <= Key.Z)
            (DataContext as ProvinceMerge)?.Press((char)('A' + (e.Key - Key.A)));
    }
}
