/*
 * Holds a flag, its key and its button, which are empty until InitFlagSelect sets them; calling it
 * again replaces all three, with a new button.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Framework;

/// <summary>A flag that can be chosen.</summary>
public sealed class ClickalbeFlagSlotUI : Row
{
    public string FlagKey { get; private set; } = "";

    public Sprite? Flag { get; private set; }

    public AnimatedButton? SelectButton { get; private set; }

    public void InitFlagSelect(string flagKey, Sprite? sprite, Action select)
    {
        FlagKey = flagKey;
        Flag = sprite;
        SelectButton = new AnimatedButton(this, select);
    }
}
