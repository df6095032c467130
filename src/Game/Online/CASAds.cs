using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Menu;
using Kestrava.Game.Saving;
using Kestrava.Game.Speech;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Online;

/// <summary>
/// Lets the player earn something by a short break from the game. A running game is saved before the break and stands
/// still until it is over.
/// </summary>
public sealed class CASAds : Singletone<CASAds>
{
    public const int GoldReward = 10;

    /// <summary>By this, the money of a reward follows the prices.</summary>
    private const int BankruptReward = 150;

    private const float SecondsUntilAdvice = 3;

    /// <summary>What a break is owed for, such as a new country on its land, must be complete in the save.</summary>
    private const float SecondsToSettle = 0.2f;

    private static readonly LocalizedText _goldTitle = new("resource.Gold");
    private static readonly LocalizedText _earnGoldTitle = new("reward.gold");
    private static readonly LocalizedText _moneyTitle = new("resource.Money");
    private static readonly LocalizedText _earnMoneyTitle = new("reward.money");
    private static readonly LocalizedText _battleTitle = new("directBattle.title");
    private static readonly LocalizedText _earnDirectBattleTitle = new("reward.battle");
    private static readonly LocalizedText _bankruptAdvanceString = new("bankrupt.saveMoney");

    private ShortBreak _break = null!;
    private Routine? _running;

    /// <summary>Nothing else goes on.</summary>
    public static bool IsOnBreak => Instance?._running is { IsDone: false };

    private static MapGameController? Player =>
        AllServices.Container.Get<IGameFactory>().MapGameController is { isGamePlaying: true } player ? player : null;

    /// <summary>A break with a reward for whoever stays to its end: gold, money or a ticket for a battle.</summary>
    public static void ShowRewarded(CurrencyType adsRewardType)
    {
        FirebaseInit.LogEvent(AnalyticsEvents.TryRewardEvent);
        Instance?.Begin(GetReward(adsRewardType));
    }

    /// <summary>What a break pays in money.</summary>
    public static int GetMoneyReward(float inflation) => (int)MathF.Min(inflation * BankruptReward, int.MaxValue);

    /// <summary>The break that the player owes for something he has just got.</summary>
    public static void ShowInterstitial()
    {
        FirebaseInit.LogEvent(AnalyticsEvents.TryInterstitialEvent);
        Instance?.Begin(null);
    }

    /// <summary>Tells a player in debt where he can save.</summary>
    public static void AdvanceBankrupt() => Instance?.StartRoutine(AdviseSoon());

    protected override void OnAwake()
    {
        _break = SceneObject.With<ShortBreak>(Owner);
        _break.Owner.SetActive(false);
    }

    protected override void OnStarted() => TenjinAnalitics.Instance?.TenjinConnect();

    private static Reward GetReward(CurrencyType type) => type switch
    {
        CurrencyType.Battle => new(_battleTitle, _earnDirectBattleTitle, type, 1, () => AllServices.Container.Get<IGameData>().ChangeBattle(1, true)),
        CurrencyType.Money when Player is { } player => GetMoney(player),
        _ => new(_goldTitle, _earnGoldTitle, CurrencyType.Gold, GoldReward, PayGold),
    };

    private static Reward GetMoney(MapGameController player)
    {
        var money = GetMoneyReward(player.countryEconomy.Inflation.Value);
        return new(_moneyTitle, _earnMoneyTitle, CurrencyType.Money, money, () => PayMoney(player, money));
    }

    private static void PayGold()
    {
        FirebaseInit.LogEvent(AnalyticsEvents.GetRewardEvent);
        AllServices.Container.Get<IGameData>().ChangeGold(GoldReward, true);
    }

    private static void PayMoney(MapGameController player, int money)
    {
        player.countryEconomy.ChangeMoney(money, true);
        CoinCollector.SpawnMoney(money);
    }

    private static IEnumerator<Wait> AdviseSoon()
    {
        yield return Wait.Seconds(SecondsUntilAdvice);
        yield return Wait.While(() => IsOnBreak);
        if (Player is not null)
            UIPopupController.ShowLowSidePopUp(new(Advisor.Name, _bankruptAdvanceString[Languages.OfPlayer]) { Informative = true });
    }

    private void Begin(Reward? reward)
    {
        if (!IsOnBreak)
            _running = StartRoutine(TakeBreak(reward));
    }

    private IEnumerator<Wait> TakeBreak(Reward? reward)
    {
        UIPopupController.HoldQuestions(true);
        if (Player is { } player)
        {
            yield return Wait.Until(() => player.IsWorldComplete || !player.isGamePlaying);
            yield return Wait.Seconds(SecondsToSettle);
            // Nobody waits for the file: what goes on besides the map, such as the fall of an army, would get on by as much as
            // the disk takes, and the same game would go another way.
            AllServices.Container.Get<ISaveLoadService>().AutoSaveAllData(player);
        }
        FirebaseInit.LogEvent(reward is null ? AnalyticsEvents.ShowInterstitialEvent : AnalyticsEvents.ShowRewardEvent);
        _break.Show(reward?.Badge);
        yield return Wait.While(() => _break.IsActiveAndEnabled);
        UIPopupController.HoldQuestions(false);
        if (reward is not null && _break.IsSeen)
            Give(reward);
    }

    /// <summary>Pays at once: the box only tells, and may never be answered.</summary>
    private static void Give(Reward reward)
    {
        var language = Languages.OfPlayer;
        UIPopupController.ShowSmallPopUp(new(reward.Title[language], reward.Body[language])
        {
            Informative = true,
            Currency = reward.Currency,
            Price = reward.Amount,
            IsPresent = true,
            AcceptAction = () => GoOn(reward.Currency),
        });
        // A debt that is left asks after this box.
        reward.Pay();
    }

    private static void GoOn(CurrencyType reward)
    {
        if (reward != CurrencyType.Battle)
            Player?.TimeOn();
        if (reward == CurrencyType.Money)
            AdvanceBankrupt();
    }

    private sealed record Reward(LocalizedText Title, LocalizedText Body, CurrencyType Currency, int Amount, Action Pay)
    {
        public ResourceSlotUI Badge => ResourceSlotUI.Of(Currency, Amount);
    }
}
