using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Framework;

/// <summary>A country's flag in a list. Pressing it tells whose it is, unless the list is there for something else.</summary>
public sealed class FlagSlotUI : Row
{
    public Sprite? Flag { get; private set; }

    public AnimatedButton? Button { get; private set; }

    public void Init(Sprite? countrySprite, string countryName, Action? press = null)
    {
        Flag = countrySprite;
        Button = press is null ? HintButton.Create(this, () => countryName) : new AnimatedButton(this, press) { Explanation = () => countryName };
    }
}
