using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;

namespace Kestrava.Game.Speech;

/// <summary>A message that brings an amount of something.</summary>
public sealed partial class MediumPopUp : MessagePopUp
{
    /// <summary>Nothing if there is none.</summary>
    [ObservableProperty]
    public partial ResourceSlotUI? Gift { get; private set; }

    public void Show(PopUpMessage message, CurrencyType currency, int amount)
    {
        Gift = amount > 0 ? ResourceSlotUI.Of(currency, amount) : null;
        Show(message);
    }

    protected override bool HasPrice(PopUpMessage message) => message.Currency != CurrencyType.Gold;
}
