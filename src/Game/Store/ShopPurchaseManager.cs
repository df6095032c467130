using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Store;

/// <summary>Asks the store for products, and gives the player what they hold.</summary>
public sealed partial class ShopPurchaseManager : Singletone<ShopPurchaseManager>
{
    public const string IsBoughtStarterID = "IsBoughtStarter";

    private const float ToastSeconds = 3;

    private static readonly LocalizedText _shopTitle = new("hud.shop");
    private static readonly LocalizedText _goldBoughtString = new("shop.goldTaken");
    private static readonly LocalizedText _supportDevString = new("shop.thanks");

    private IAppStore? _storeController;

    /// <summary>The store that is asked. It opens in the first frame.</summary>
    public IAppStore Store { get; set; } = new BadgeStore();

    /// <summary>The store is open. Until then nothing has a price.</summary>
    public bool isInitialized => _storeController is not null;

    /// <summary>The player has not had it yet, so that it costs half.</summary>
    public static bool IsStarterPackNew => Preferences.GetInt(IsBoughtStarterID) == 0;

    private static float Badges => AllServices.Container.Get<IGameData>().badge.Value;

    private static INotificationService Reminders => AllServices.Container.Get<INotificationService>();

    private static MapGameController? Player =>
        AllServices.Container.Get<IGameFactory>().MapGameController is { isGamePlaying: true } player ? player : null;

    /// <summary>The units that would come with the product now; nothing if it has none, or if no game could take them in.</summary>
    public static UnitPack? FindUnits(Product product) =>
        product.Units is { } pack && Player?.UnitPacks.CanBuy(pack, gold: 0).IsGiven == true ? pack : null;

    /// <summary>What the player should know of the units before he takes them; mostly nothing.</summary>
    public static string WarnOf(UnitPack? units) => units is null ? "" : Player?.UnitPacks.DescribeFullArmy(units) ?? "";

    /// <summary>One of the units, as the player's country gets them.</summary>
    public static Sprite? FindUnitImage(UnitPack pack) =>
        Player is { } player ? player.Services.StaticData.GetImage(SpriteCategory.Unit, player.UnitPacks.GetModel(pack).imageKey) : null;

    /// <summary>Lets the player take a product. A store that is still closed is asked to open instead.</summary>
    /// <param name="isAgreed">He has been asked already, by a box that names content and price.</param>
    public void Buy(Product product, bool isAgreed = false)
    {
        Count(product.ClickEvent);
        if (_storeController is { } store)
        {
            store.Purchase(product, isAgreed);
            return;
        }
        Log.Warning("The store is not ready.");
        InitializePurchasing();
    }

    /// <summary>The price as the player reads it, in red if he has fewer badges; nothing for what cannot be had now.</summary>
    public ResourceSlotUI? ProductPrice(Product product)
    {
        if (_storeController?.FindPrice(product) is { } price)
            return ResourceSlotUI.Of(CurrencyType.Badge, price) with { IsShort = price > Badges };
        if (isInitialized)
            Log.Warning($"Product not found or unavailable for purchase: {product.Id}");
        return null;
    }

    /// <summary>The player has the badges for it.</summary>
    public bool CanPay(Product product) => _storeController?.FindPrice(product) <= Badges;

    public void OnInitialized(IAppStore store)
    {
        FirebaseInit.LogEvent(AnalyticsEvents.InitInAppEvent);
        _storeController = store;
    }

    public void OnInitializeFailed(string reason) => Log.Warning($"Purchasing failed to initialize. Reason: {reason}");

    /// <summary>Gives the player what he has bought. True once it is his for good; only then may the store forget the purchase.</summary>
    /// <param name="number">The <see cref="IGameData.NextPurchase"/> under which the store has noted it; without one, it is new.</param>
    /// <param name="lostUnits">The worth in gold of units that the purchase held in a game that was broken off.</param>
    public bool ProcessPurchase(string productId, long? number = null, int lostUnits = 0)
    {
        if (Product.All.FirstOrDefault(product => product.Id == productId) is not { } product)
        {
            OnPurchaseFailed(productId, "unknown product");
            return false;
        }
        Count(product.CompletedEvent);
        ClientMusicPlayer.PlayPurchaseCompleteSound();
        var isSafe = product.Gold == 0 || AddGold(product.Gold + lostUnits, number, FindUnits(product)?.Price ?? 0);
        if (product.Gold == 0)
            UIPopupController.ShowSmallPopUp(new(_shopTitle[Languages.OfPlayer], _supportDevString[Languages.OfPlayer]) { Informative = true });
        if (product == _specialPack)
            _specialPack = null;
        EndOffer(product);
        if (product.Units is { } pack && Player is { } player)
            BringUnits(pack, player);
        if (product.Gold > 0 && Player is { countryEconomy.Money.Value: < 0 } debtor)
            debtor.OfferToChangeGold();
        Log.Info($"Purchase Complete - Product: {productId}");
        return isSafe;
    }

    public void OnPurchaseFailed(string productId, string reason)
    {
        Count(Product.All.FirstOrDefault(product => product.Id == productId)?.FailedEvent);
        Log.Warning($"Purchase Failed - Product: {productId}, reason: {reason}");
        ClientMusicPlayer.PlayPurchaseFalseSound();
    }

    protected override void OnStarted()
    {
        InitializePurchasing();
        Reminders.Init();
    }

    protected override void OnFocusChanged(bool focused) => Reminders.OnApplicationPauseChanged(isPaused: !focused);

    protected override void OnQuit() => Reminders.OnApplicationQuit();

    private static void BringUnits(UnitPack pack, MapGameController player)
    {
        var permission = player.UnitPacks.Buy(pack, gold: 0);
        if (permission.IsGiven)
            player.SavePurchase();
        else
            player.Refuse(permission);
    }

    /// <returns>Whether it lies safe on the disk.</returns>
    private static bool AddGold(int count, long? number, int goods)
    {
        var gameData = AllServices.Container.Get<IGameData>();
        var isSafe = gameData.ReceivePurchase(number ?? gameData.NextPurchase, count, goods);
        // A box would cover the gold that comes flying.
        UIPopupController.ShowToast(string.Format(CultureInfo.InvariantCulture, _goldBoughtString[Languages.OfPlayer], count), ToastSeconds);
        return isSafe;
    }

    private static void Count(string? analyticsEvent)
    {
        if (analyticsEvent is not null)
            FirebaseInit.LogEvent(analyticsEvent);
    }

    private void InitializePurchasing() => Store.Initialize(Product.All, this);
}
