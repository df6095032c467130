using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Online;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Speech;

/// <summary>Tells the player that the treasury is in debt, and offers money against it.</summary>
public sealed partial class BankruptPopUp : PopUp
{
    private const int BANKRUPTREWARD = 100;
    private const int BANKRUPTREWARDSMALL = 30;

    private int _moneyRewardSmall;

    // How often the player has taken the small sum since the last break.
    private int _countBankrupt;

    [ObservableProperty]
    public partial ResourceSlotUI? Reward { get; private set; }

    /// <summary>Gives more for a short break.</summary>
    [ObservableProperty]
    public partial AnimatedButton? RewardBtn { get; private set; }

    [ObservableProperty]
    public partial ResourceSlotUI? SmallReward { get; private set; }

    /// <summary>Gives a small sum for nothing, though every second one asks for a break.</summary>
    [ObservableProperty]
    public partial AnimatedButton? GetSmallMoneyBtn { get; private set; }

    public void Show(float inflation)
    {
        Renew();
        _moneyRewardSmall = Multiply(inflation, BANKRUPTREWARDSMALL);
        SmallReward = Gain(_moneyRewardSmall);
        Reward = Gain(Multiply(inflation, BANKRUPTREWARD));
        RewardBtn = new AnimatedButton(this, Answer(AcceptReward), clickSound: false);
        GetSmallMoneyBtn = new AnimatedButton(this, Answer(AcceptGetSmallMoney), clickSound: false);
        Appear();
    }

    private static int Multiply(float inflation, int amount) => (int)Math.Min(inflation * amount, int.MaxValue);

    private static ResourceSlotUI Gain(int money) => ResourceSlotUI.Of(CurrencyType.Money, money) with { Amount = $"+{money}" };

    private static void AcceptReward()
    {
        FirebaseInit.LogEvent(AnalyticsEvents.BankruptPopUpShowRewardEvent);
        CASAds.ShowRewarded(CurrencyType.Money);
    }

    private void AcceptGetSmallMoney()
    {
        if (AllServices.Container.Get<IGameFactory>().MapGameController is { isGamePlaying: true } player)
        {
            FirebaseInit.LogEvent(AnalyticsEvents.BankruptPopUpGetMoneyEvent);
            ClientMusicPlayer.PlayGetRewardSound();
            player.countryEconomy.ChangeMoney(_moneyRewardSmall, true);
            player.TimeOn();
            CASAds.AdvanceBankrupt();
            if (++_countBankrupt > 1)
            {
                _countBankrupt = 0;
                FirebaseInit.LogEvent(AnalyticsEvents.PlayerBankruptShowRewardEvent);
                CASAds.ShowInterstitial();
            }
        }
    }
}
