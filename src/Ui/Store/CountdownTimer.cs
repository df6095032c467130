using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Online;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Store;

/// <summary>Offers gold for a short break, and rests for ten minutes after one. The menu and the map share that rest.</summary>
public sealed partial class CountdownTimer : Component
{
    private const float CountdownSeconds = 600;

    private static readonly LocalizedText _rewardNoReadyCountrtDownActive = new("reward.notReady");
    private static readonly LocalizedText _offerString = new("reward.offer");

    private readonly SavedCountdown _countdown = new("ActiveTimer", "TimerString", CountdownSeconds);

    public CountdownTimer() => RewardButton = new AnimatedButton(this, ShowReward);

    /// <summary>Stands in the menu, not over the map.</summary>
    public bool IsInMenu { get; set; }

    public AnimatedButton RewardButton { get; }

    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(IsResting), nameof(Progress), nameof(CountDownText))]
    public partial int SecondsLeft { get; private set; }

    public bool IsResting => SecondsLeft > 0;

    /// <summary>The part of the rest that is over.</summary>
    public float Progress => 1 - SecondsLeft / CountdownSeconds;

    public string CountDownText => $"{SecondsLeft / 60:00}:{SecondsLeft % 60:00}";

    public void StartCountdown() => _countdown.Start();

    protected override void OnFrame() => SecondsLeft = (int)(_countdown.Left?.TotalSeconds ?? 0);

    /// <summary>For whoever lacks gold. Nothing while it rests.</summary>
    public void OfferBreak()
    {
        if (IsResting)
            return;
        UIPopupController.ShowSmallPopUp(PopUpMessage.Ask(_offerString[Languages.OfPlayer], ShowReward) with
        {
            Price = CASAds.GoldReward,
            Currency = CurrencyType.Gold,
            IsPresent = true,
        });
    }

    private static void OpenShop() => AllServices.Container.Get<IScreen>().OpenShop();

    private void ShowReward()
    {
        FirebaseInit.LogEvent(IsInMenu ? AnalyticsEvents.ClickShowRewardInMenu : AnalyticsEvents.ClickShowRewardInGame);
        if (IsResting)
        {
            UIPopupController.ShowSmallPopUp(PopUpMessage.Ask(_rewardNoReadyCountrtDownActive[Languages.OfPlayer], OpenShop));
            return;
        }
        StartCountdown();
        CASAds.ShowRewarded(CurrencyType.Gold);
    }
}
