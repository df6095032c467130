using Avalonia.Media;
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;

namespace Kestrava.Desktop.Ui;

/// <summary>The language that the player reads now. Fixed texts of views follow it.</summary>
public sealed partial class ReaderLanguage : ObservableObject
{
    private ReaderLanguage()
    {
    }

    public static ReaderLanguage Current { get; } = new();

    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(Direction))]
    public partial int Number { get; private set; }

    public FlowDirection Direction => Languages.IsRightToLeft(Number) ? FlowDirection.RightToLeft : FlowDirection.LeftToRight;

    /// <summary>Takes over what the player has chosen. Called after every frame of the game.</summary>
    public void Refresh() => Number = Languages.OfPlayer;
}
