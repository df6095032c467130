/*
 * Offers a sum of money that grows with inflation and pays it out when the player accepts. Show
 * works out the sum and builds the button, whose answer leads to AcceptGetSmallMoney.
 */
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Game.Core;
using Kestrava.Game.Online;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Ui.Framework;

/// <summary>Tells the player that the treasury is in debt, and offers money against it.</summary>
public sealed partial class BankruptPopUp : PopUp
{
    private const int BANKRUPTREWARDSMALL = 30;

    /// <summary>
    /// Kept from Show until the answer, so that the sum paid is the sum shown.
    /// </summary>
    private int _moneyRewardSmall;

    [ObservableProperty]
    public partial ResourceSlotUI? SmallReward { get; private set; }

    /// <summary>Gives a small sum for nothing.</summary>
    [ObservableProperty]
    public partial AnimatedButton? GetSmallMoneyBtn { get; private set; }

    public void Show(float inflation)
    {
        Renew();
        // The cast drops the fraction: inflation of 2.5 gives 75, and 1.55 gives 46.
        _moneyRewardSmall = (int)Math.Min(inflation * BANKRUPTREWARDSMALL, int.MaxValue);
        SmallReward = ResourceSlotUI.Of(CurrencyType.Money, _moneyRewardSmall) with { Amount = $"+{_moneyRewardSmall}" };
        GetSmallMoneyBtn = new AnimatedButton(this, Answer(AcceptGetSmallMoney), clickSound: false);
        Appear();
    }

    private void AcceptGetSmallMoney()
    {
        // With no map controller or no game being played, accepting pays nothing and leaves the
        // time alone.
        if (AllServices.Container.Get<IGameFactory>().MapGameController is { isGamePlaying: true } player)
        {
            FirebaseInit.LogEvent(AnalyticsEvents.BankruptPopUpGetMoneyEvent);
            ClientMusicPlayer.PlayGetRewardSound();
            player.countryEconomy.ChangeMoney(_moneyRewardSmall, true);
            player.TimeOn();
        }
    }
}
