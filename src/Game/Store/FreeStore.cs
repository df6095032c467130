using System.Globalization;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Game.Store;

/// <summary>The store of this edition. It is always open, has everything and charges nothing, but asks whether the player means it.</summary>
internal sealed class FreeStore : IAppStore
{
    private static readonly LocalizedText _freeString = new("shop.free");
    private static readonly LocalizedText _shopTitle = new("hud.shop");
    private static readonly LocalizedText _takeGoldString = new("shop.takeGold");
    private static readonly LocalizedText _takePackString = new("shop.takePack");

    private IReadOnlyList<Product> _products = [];
    private ShopPurchaseManager _listener = null!;

    public void Initialize(IReadOnlyList<Product> products, ShopPurchaseManager listener)
    {
        (_products, _listener) = (products, listener);
        listener.OnInitialized(this);
    }

    public string? FindPrice(Product product) => _products.Contains(product) ? _freeString[Languages.OfPlayer] : null;

    public void Purchase(Product product, bool isAgreed)
    {
        if (isAgreed || product.Gold == 0)
            _listener.ProcessPurchase(product.Id);
        else
            UIPopupController.ShowSmallPopUp(new(_shopTitle[Languages.OfPlayer], Ask(product)) { AcceptAction = () => _listener.ProcessPurchase(product.Id) });
    }

    private static string Ask(Product product)
    {
        var units = ShopPurchaseManager.FindUnits(product);
        var question = units is null ? _takeGoldString : _takePackString;
        return string.Format(CultureInfo.InvariantCulture, question[Languages.OfPlayer], product.Gold, units?.Text);
    }
}
