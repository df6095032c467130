using Kestrava.Engine;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Store;

/// <summary>The pack that the adviser offers beside the map.</summary>
public sealed partial class ShopPurchaseManager
{
    private const float ExperienceWithoutStarterPack = 500;

    /// <summary>Stays the same until the player takes it.</summary>
    private Product? _specialPack;

    public Product Offered => IsStarterPackDue ? Product.StarterPack : _specialPack ??= Dice.Looks.Pick([Product.SpecialPackOne, Product.SpecialPackTwo]);

    private static bool IsStarterPackDue =>
        IsStarterPackNew && AllServices.Container.Get<IGameData>().xP.Value < ExperienceWithoutStarterPack;

    /// <summary>Shows what the pack holds. Nothing happens as long as the store is closed.</summary>
    /// <param name="decline">What a "no" means besides.</param>
    public void ShowOffer(Action? decline = null)
    {
        var pack = Offered;
        if (_storeController is not { } store)
            return;
        var price = store.FindPrice(pack);
        UIPopupController.ShowPackPopUp(pack, () => Buy(pack, isAgreed: store.FindPrice(pack) == price), decline);
    }

    /// <summary>What has been bought elsewhere is offered no more.</summary>
    private static void EndOffer(Product pack)
    {
        foreach (var offer in UIPopupController.PackPopUps.Where(offer => offer.Pack == pack).ToList())
            offer.Hide();
    }
}
