using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Online;
using Kestrava.Game.Startup;
using Kestrava.Game.Store;

namespace Kestrava.Game.Speech;

/// <summary>Tells the player that the treasury is in debt, and offers money against it, or gold that buys money.</summary>
public sealed partial class BankruptPopUp : PopUp
{
    private const int SmallRewardMoney = 30;
    private const int NotesToShow = 10;

    private int _moneyRewardSmall;

    // How often the player has taken the small sum since the last break.
    private int _countBankrupt;

    [ObservableProperty]
    public partial string Debt { get; private set; } = "";

    [ObservableProperty]
    public partial ResourceSlotUI? Reward { get; private set; }

    /// <summary>Gives more for a short break.</summary>
    [ObservableProperty]
    public partial AnimatedButton? RewardButton { get; private set; }

    [ObservableProperty]
    public partial ResourceSlotUI? SmallReward { get; private set; }

    /// <summary>Gives a small sum for nothing, though every second one asks for a break.</summary>
    [ObservableProperty]
    public partial AnimatedButton? SmallRewardButton { get; private set; }

    [ObservableProperty]
    public partial ResourceSlotUI? GoldPrice { get; private set; }

    /// <summary>Gives gold for badges. Time stands still until the player has used it.</summary>
    [ObservableProperty]
    public partial AnimatedButton? GoldButton { get; private set; }

    [ObservableProperty]
    public partial Product? Pack { get; private set; }

    [ObservableProperty]
    public partial string PackName { get; private set; } = "";

    [ObservableProperty]
    public partial ResourceSlotUI? PackPrice { get; private set; }

    /// <summary>Shows what the pack holds.</summary>
    [ObservableProperty]
    public partial AnimatedButton? PackButton { get; private set; }

    private static MapGameController? Player =>
        AllServices.Container.Get<IGameFactory>().MapGameController is { isGamePlaying: true } player ? player : null;

    public void Show(float inflation)
    {
        Renew();
        Debt = Figures.Money(Player?.countryEconomy.Money.Value ?? 0);
        _moneyRewardSmall = (int)Math.Min(inflation * SmallRewardMoney, int.MaxValue);
        SmallReward = Gain(_moneyRewardSmall);
        SmallRewardButton = new AnimatedButton(this, Answer(AcceptGetSmallMoney), clickSound: false);
        Reward = Gain(CASAds.GetMoneyReward(inflation));
        RewardButton = AnswerButton(AcceptReward);
        if (ShopPurchaseManager.Instance is { isInitialized: true } shop)
        {
            GoldPrice = shop.ProductPrice(Product.Gold150);
            GoldButton = AnswerButton(() => AcceptBuyGold(shop));
            GoldButton.Interactable = shop.CanPay(Product.Gold150);
            Pack = shop.Offered;
            PackName = PackPopUp.NameOf(Pack);
            PackPrice = shop.ProductPrice(Pack);
            PackButton = AnswerButton(() => AcceptPack(shop));
            PackButton.Interactable = shop.CanPay(Pack);
        }
        Appear();
    }

    private static ResourceSlotUI Gain(int money) => ResourceSlotUI.Of(CurrencyType.Money, money) with { Amount = $"+{money}" };

    private static void AcceptReward()
    {
        FirebaseInit.LogEvent(AnalyticsEvents.BankruptPopUpShowRewardEvent);
        CASAds.ShowRewarded(CurrencyType.Money);
    }

    private static void AcceptBuyGold(ShopPurchaseManager shop)
    {
        FirebaseInit.LogEvent(AnalyticsEvents.BankruptPopUpBuyGoldEvent);
        shop.Buy(Product.Gold150, isAgreed: true);
    }

    private static void AcceptPack(ShopPurchaseManager shop)
    {
        FirebaseInit.LogEvent(AnalyticsEvents.BankruptPopUpPackOpenEvent);
        shop.ShowOffer();
    }

    private void AcceptGetSmallMoney()
    {
        if (Player is not { } player)
            return;
        FirebaseInit.LogEvent(AnalyticsEvents.BankruptPopUpGetMoneyEvent);
        ClientMusicPlayer.PlayGetRewardSound();
        player.countryEconomy.ChangeMoney(_moneyRewardSmall, true);
        player.TimeOn();
        CoinCollector.SpawnMoney(NotesToShow);
        CASAds.AdvanceBankrupt();
        if (++_countBankrupt <= 1)
            return;
        _countBankrupt = 0;
        FirebaseInit.LogEvent(AnalyticsEvents.PlayerBankruptShowRewardEvent);
        CASAds.ShowInterstitial();
    }
}
