using Avalonia;
using Avalonia.Animation;
using Avalonia.Controls;
using Avalonia.Threading;
using Kestrava.Desktop.Ui.Menu;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class MissionWonPopUpView : UserControl
{
    public MissionWonPopUpView()
    {
        InitializeComponent();
        _dots.Transitions = [new DoubleTransition { Property = RoadDots.NewestProperty, Delay = TimeSpan.FromSeconds(0.4), Duration = TimeSpan.FromSeconds(0.3) }];
    }

    /// <summary>The dot of the mission fills when the player has seen the picture.</summary>
    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property != IsVisibleProperty || !IsVisible || _dots is null)
            return;
        var transitions = _dots.Transitions;
        (_dots.Transitions, _dots.Newest) = (null, 0);
        _dots.Transitions = transitions;
        Dispatcher.UIThread.Post(() => _dots.Newest = 1);
    }
}
