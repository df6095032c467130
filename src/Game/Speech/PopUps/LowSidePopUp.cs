using Kestrava.Game.Core;

namespace Kestrava.Game.Speech;

/// <summary>A low box at the side: hints, and offers to watch a break for something.</summary>
public sealed class LowSidePopUp : MessagePopUp
{
    // Offers name their currency even when they are free; gold is what calls without a price pass.
    protected override bool HasPrice(PopUpMessage message) => message.Currency != CurrencyType.Gold;

    /// <summary>The game goes on beside it, and may overtake what it says.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (IsStillMeant?.Invoke() == false)
            Hide();
    }
}
