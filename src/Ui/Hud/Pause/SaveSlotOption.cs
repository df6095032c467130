using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;
using Kestrava.Ui.Menu;

namespace Kestrava.Ui.Hud;

/// <summary>A place in which the player can save, and what lies there.</summary>
public sealed partial class SaveSlotOption(int number, AnimatedButton button) : OptionButton(button)
{
    public int Number { get; } = number;

    /// <summary>Nothing while the slot is empty.</summary>
    [ObservableProperty]
    public partial SavedGameCard? Game { get; set; }
}
