using System.Globalization;
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Speech;

namespace Kestrava.Ui.Menu;

/// <summary>One of the days in the window of daily rewards.</summary>
public sealed partial class DailyRewardUISlot : Row
{
    private const float SecondsOfResult = 3.3f;

    private static readonly LocalizedText _dayString = new("dailyReward.day");

    public DailyRewardConfig Reward { get; private set; } = null!;

    public string Day => string.Format(CultureInfo.InvariantCulture, _dayString[Languages.OfPlayer], Reward.rewardDay);

    public ResourceSlotUI Amount => ResourceSlotUI.Of(Reward.dailyRewardType, Reward.rewardCount);

    public Sprite Picture { get; private set; } = null!;

    [ObservableProperty]
    public partial bool IsClaimed { get; private set; }

    /// <summary>It can be claimed, so a press brings the lamp here.</summary>
    [ObservableProperty]
    public partial bool IsOpen { get; private set; }

    /// <summary>What it has just brought; empty a moment later.</summary>
    [ObservableProperty]
    public partial string Result { get; private set; } = "";

    public AnimatedButton SelectButton { get; private set; } = null!;

    public AnimatedButton ClaimButton { get; private set; } = null!;

    /// <param name="reward">What the day brings.</param>
    /// <param name="most">The largest amount of the same kind, beside which this one is shown.</param>
    /// <param name="select">Puts the lamp over this day.</param>
    /// <param name="claim">Asks for the reward.</param>
    public void InitRewardSlot(DailyRewardConfig reward, int most, Action<DailyRewardUISlot> select, Action<DailyRewardConfig> claim)
    {
        Reward = reward;
        Picture = new Sprite(SpriteCategory.UI, PictureOf(reward, most));
        SelectButton = new AnimatedButton(this, () => select(this));
        ClaimButton = new AnimatedButton(this, () => claim(reward));
    }

    public void Show(bool isClaimed, bool isOpen) => (IsClaimed, IsOpen, SelectButton.Interactable) = (isClaimed, isOpen, isOpen);

    public void ShowResult()
    {
        Show(isClaimed: true, isOpen: false);
        StartRoutine(ShowResultForAMoment());
    }

    private static string PictureOf(DailyRewardConfig reward, int most) => reward.dailyRewardType switch
    {
        CurrencyType.Badge => "reward_badge",
        CurrencyType.Experiance => "reward_experience",
        CurrencyType.Star => "reward_star",
        _ when reward.rewardCount == most => "bars_3",
        _ when reward.rewardCount * 2 > most => "bars_2",
        _ => "bars_1",
    };

    private IEnumerator<Wait> ShowResultForAMoment()
    {
        Result = $"+{Reward.rewardCount}";
        yield return Wait.RealSeconds(SecondsOfResult);
        Result = "";
    }
}
