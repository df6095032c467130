using Avalonia;
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Startup;

public sealed partial class LoadingCurtainView : UserControl
{
    public LoadingCurtainView() => InitializeComponent();

    /// <summary>When the curtain begins to open, all is loaded, and the player cannot see yet that the game stands still.</summary>
    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == IsHitTestVisibleProperty && !IsHitTestVisible)
            MemoryCare.TidyUp();
    }
}
