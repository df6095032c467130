using Avalonia;
using Avalonia.Controls;
using Kestrava.Engine;
using Kestrava.Game.Menu;

namespace Kestrava.Desktop.Ui.Framework;

public sealed partial class LowSidePopUpView : UserControl
{
    public LowSidePopUpView()
    {
        InitializeComponent();
        TakeSide();
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == IsVisibleProperty && IsVisible)
            TakeSide();
    }

    /// <summary>In the menu, the usual side belongs to the choice of a game.</summary>
    private void TakeSide() => _box?.Classes.Set("opposite", Scenes.Find<MenuSceneController>() is not null);
}
