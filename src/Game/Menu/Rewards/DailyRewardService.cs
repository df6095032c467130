using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Online;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Menu;

/// <summary>Gives the player of the menu a reward a day: first a series for new players, then a week that comes again and again.</summary>
public sealed partial class DailyRewardService : Component
{
    private const float SecondsBetweenLooks = 1;

    private IGameData _gameData = null!;
    private FirstRewards _first = null!;
    private RewardWeek _week = null!;
    private DateTime _now;

    /// <summary>The calendar that offers the next reward.</summary>
    public RewardCalendar Calendar => _first.Next is null ? _week : _first;

    /// <summary>The reward that can be claimed now; nothing while the player has to wait.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(IsReady))]
    public partial DailyRewardConfig? ReadyReward { get; private set; }

    public bool IsReady => ReadyReward is not null;

    /// <summary>How long until there is one; empty while one is ready.</summary>
    [ObservableProperty]
    public partial string CountDown { get; private set; } = "";

    /// <summary>Raised when the player need not wait any longer.</summary>
    public EventList OnRewardAvailable { get; } = new();

    /// <summary>Raised when a reward was paid.</summary>
    public EventList<DailyRewardConfig> OnRewardClaimed { get; } = new();

    public void Init(GameServices services)
    {
        _gameData = services.GameData;
        _first = new FirstRewards(services.StaticData.DailyRewardConfigList);
        _week = new RewardWeek(services.StaticData.WeeklyRewardConfigList);
        StartRoutine(LookAgainAndAgain());
    }

    public bool IsOpen(DailyRewardConfig reward) => Calendar.Rewards.Contains(reward) && Calendar.IsOpen(reward.rewardDay, _now);

    /// <summary>Pays the reward if it can be claimed.</summary>
    public void ClaimReward(DailyRewardConfig reward)
    {
        FirebaseInit.LogEvent(AnalyticsEvents.ClaimDailyRewardEvent);
        StartRoutine(FirebaseInit.GetFirebaseServerTime(now => ClaimReward(reward, now)));
    }

    private IEnumerator<Wait> LookAgainAndAgain()
    {
        while (true)
        {
            StartRoutine(FirebaseInit.GetFirebaseServerTime(CheckRewardAvailability));
            yield return Wait.RealSeconds(SecondsBetweenLooks);
        }
    }

    private void CheckRewardAvailability(DateTime now)
    {
        _now = now;
        Calendar.Follow(now);
        var ready = Calendar.FindOpen(now);
        var isNew = ready is not null && ready != ReadyReward;
        ReadyReward = ready;
        CountDown = Calendar.FindNextOpening(now) is { } opening ? Figures.Time(opening - now) : "";
        if (!isNew)
            return;
        Log.Info($"Reward is available! Reward Day: {ready!.rewardDay}");
        OnRewardAvailable.Raise();
    }

    private void ClaimReward(DailyRewardConfig reward, DateTime now)
    {
        CheckRewardAvailability(now);
        if (!IsOpen(reward))
        {
            Log.Warning($"Attempt to claim wrong reward (Day {reward.rewardDay}). Expected Day {ReadyReward?.rewardDay ?? -1}. Aborting.");
            return;
        }
        NoteClaim(reward, now);
        Pay(reward);
        Log.Info($"Reward claimed! Reward Day: {reward.rewardDay}, Count: {reward.rewardCount}, Type: {reward.dailyRewardType}");
        CheckRewardAvailability(now);
        OnRewardClaimed.Raise(reward);
    }

    /// <summary>The claim is on the disk before anything is paid: whoever ends the program in between is not paid twice.</summary>
    private void NoteClaim(DailyRewardConfig reward, DateTime now)
    {
        Calendar.NoteClaim(reward.rewardDay, now);
        // Without this, most of the week would be open at once: it counts from the player's first day.
        if (Calendar == _week && _first.Rewards.Contains(reward))
            _week.BeginAgain(now);
        Preferences.Flush();
    }

    private void Pay(DailyRewardConfig reward)
    {
        switch (reward.dailyRewardType)
        {
            case CurrencyType.Gold:
                _gameData.ChangeGold(reward.rewardCount, addOrMinus: true);
                break;
            case CurrencyType.Badge:
                _gameData.ChangeBadge(reward.rewardCount, addOrMinus: true);
                break;
            case CurrencyType.Experiance:
                _gameData.ChangeExperience(reward.rewardCount, addOrMinus: true);
                break;
            case CurrencyType.Star:
                _gameData.ChangeBattleStarts(reward.rewardCount, addOrMinus: true);
                break;
        }
        Preferences.Flush();
    }
}
