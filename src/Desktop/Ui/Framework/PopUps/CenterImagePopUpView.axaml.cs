using Avalonia;
using Avalonia.Controls;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class CenterImagePopUpView : UserControl, ILiveView
{
    public CenterImagePopUpView() => InitializeComponent();

    public bool IsSettled => !_newRank.IsVisible || _newRank.IsSettled;

    public void ShowFrame()
    {
        if (_newRank.IsVisible)
            _newRank.Advance();
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == IsVisibleProperty && IsVisible)
            _newRank.Begin();
    }
}
