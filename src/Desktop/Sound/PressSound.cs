/*
 * Adds class handlers that play the click sound for tabs and colour buttons; a second call to
 * Register would make each press sound twice.
 */
using Avalonia.Controls;
using Avalonia.Controls.Primitives;
using Avalonia.Input;
using Kestrava.Desktop.Ui.Hud;
using Kestrava.Game.Speech;

namespace Kestrava.Desktop.Sound;

/// <summary>Lets presses be heard that no button of the game stands behind.</summary>
internal static class PressSound
{
    public static void Register()
    {
        // Without handledEventsToo, a press that was already marked as handled would stay silent.
        InputElement.PointerPressedEvent.AddClassHandler<TabItem>((_, _) => ClientMusicPlayer.PlayClickSound(), handledEventsToo: true);
        InputElement.PointerPressedEvent.AddClassHandler<TabStripItem>((_, _) => ClientMusicPlayer.PlayClickSound(), handledEventsToo: true);
        Button.ClickEvent.AddClassHandler<ColourButton>((_, _) => ClientMusicPlayer.PlayClickSound());
    }
}
