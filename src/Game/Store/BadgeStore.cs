using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Store;

/// <summary>
/// The store of this edition. It is always open and takes badges, which only won battles and a few rewards bring. They lie
/// among the preferences, gold in the wallet: a note beside the badges tells what they have paid for, so that a purchase
/// that was broken off in between is finished by the next start.
/// </summary>
internal sealed class BadgeStore : IAppStore
{
    private const string NoteKey = "LastPurchase";

    private static readonly LocalizedText _shopTitle = new("hud.shop");
    private static readonly LocalizedText _takeGoldString = new("shop.takeGold");
    private static readonly LocalizedText _takePackString = new("shop.takePack");
    private static readonly LocalizedText _needBadgesString = new("shop.needBadges");
    private static readonly LocalizedText _toBattleString = new("shop.toBattle");
    private static readonly LocalizedText _notSavedString = new("savedGame.failed");

    private IReadOnlyList<Product> _products = [];
    private ShopPurchaseManager _listener = null!;

    private static IGameData Profile => AllServices.Container.Get<IGameData>();

    public void Initialize(IReadOnlyList<Product> products, ShopPurchaseManager listener)
    {
        (_products, _listener) = (products, listener);
        listener.OnInitialized(this);
        if (Preferences.GetRecord<PurchaseNote>(NoteKey) is { } note && note.number >= Profile.NextPurchase)
            listener.ProcessPurchase(note.productId, note.number, note.units);
    }

    public int? FindPrice(Product product) => !_products.Contains(product) ? null
        : product == Product.StarterPack && ShopPurchaseManager.IsStarterPackNew ? product.Badges / 2
        : product.Badges;

    public void Purchase(Product product, bool isAgreed)
    {
        var price = FindPrice(product) ?? 0;
        if (Profile.badge.Value < price)
            TellWhatIsMissing(product, price);
        else if (isAgreed || price == 0)
            Sell(product, price);
        else
            UIPopupController.ShowSmallPopUp(new(_shopTitle[Languages.OfPlayer], Ask(product))
            {
                Price = price,
                Currency = CurrencyType.Badge,
                AcceptAction = () => Purchase(product, isAgreed: true),
            });
    }

    private static string Ask(Product product)
    {
        var units = ShopPurchaseManager.FindUnits(product);
        var question = units is null ? _takeGoldString : _takePackString;
        return $"{string.Format(CultureInfo.InvariantCulture, question[Languages.OfPlayer], product.Gold, units?.Text)}\n{ShopPurchaseManager.WarnOf(units)}".TrimEnd();
    }

    /// <summary>In the menu, the way to more badges is open.</summary>
    private void TellWhatIsMissing(Product product, int price)
    {
        var text = string.Format(CultureInfo.InvariantCulture, _needBadgesString[Languages.OfPlayer], price, (int)Profile.badge.Value);
        var isInMenu = AllServices.Container.Get<IGameFactory>().MapGameController is null;
        UIPopupController.ShowSmallPopUp(new(_shopTitle[Languages.OfPlayer], text)
        {
            Informative = !isInMenu,
            AcceptLabel = isInMenu ? _toBattleString[Languages.OfPlayer] : "",
            AcceptAction = isInMenu ? AllServices.Container.Get<IScreen>().OpenBattles : null,
        });
        _listener.OnPurchaseFailed(product.Id, "too few badges");
    }

    private void Sell(Product product, int price)
    {
        var number = Profile.NextPurchase;
        if (price > 0 && !TakeBadges(new PurchaseNote { number = number, productId = product.Id, units = ShopPurchaseManager.FindUnits(product)?.Price ?? 0 }, price))
        {
            UIPopupController.ShowSmallPopUp(PopUpMessage.Info(_notSavedString[Languages.OfPlayer]));
            _listener.OnPurchaseFailed(product.Id, "not written");
            return;
        }
        _listener.ProcessPurchase(product.Id, number);
    }

    /// <summary>Takes them in the same write that notes what they pay for.</summary>
    private static bool TakeBadges(PurchaseNote note, int price)
    {
        // The gold of the last purchase must lie safe before its note makes way for this one.
        if (!Profile.ReceivePurchase(note.number - 1, 0))
            return false;
        var isStarterPack = note.productId == Product.StarterPack.Id && ShopPurchaseManager.IsStarterPackNew;
        Profile.ChangeBadge(price, addOrMinus: false);
        Preferences.SetRecord(NoteKey, note);
        if (isStarterPack)
            Preferences.SetInt(ShopPurchaseManager.IsBoughtStarterID, 1);
        if (Preferences.Flush())
            return true;
        Profile.ChangeBadge(price, addOrMinus: true);
        Preferences.Delete(NoteKey);
        if (isStarterPack)
            Preferences.Delete(ShopPurchaseManager.IsBoughtStarterID);
        return false;
    }

    private sealed class PurchaseNote
    {
        public long number;
        public string productId = "";

        /// <summary>The worth in gold of the units that come with it into the running game.</summary>
        public int units;
    }
}
