using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Store;

/// <summary>The pack that the adviser offers beside the map.</summary>
public sealed partial class ShopPurchaseManager
{
    private const float maxXpToShowStarterPack = 500;

    private Product? _offered;

    /// <summary>Until the player takes it, the same one. It may be offered again.</summary>
    public Product Offered => _offered ??= PickOffer();

    /// <summary>Shows what the pack holds. Nothing happens as long as the store is closed.</summary>
    public void ShowOffer()
    {
        if (isInitialized)
            UIPopupController.ShowPackPopUp(Offered, () => Buy(Offered, isAgreed: true));
    }

    private static Product PickOffer()
    {
        if (Preferences.GetInt(IsBoughtStarterID) == 0 && AllServices.Container.Get<IGameData>().xP.Value < maxXpToShowStarterPack)
            return Product.StarterPack;
        return Dice.Looks.Range(0, 2) == 0 ? Product.SpecialPackOne : Product.SpecialPackTwo;
    }
}
