using System.Globalization;
using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Menu;
using Kestrava.Game.Speech;
using Kestrava.Ui.Framework;

namespace Kestrava.Ui.Menu;

/// <summary>The rewards of seven days side by side. A lamp hangs over the one that can be claimed.</summary>
public sealed partial class DailyRewardWindow : WindowBase
{
    /// <summary>So long the lamp is out when the window opens and after a claim.</summary>
    private const float SecondsOfDark = 0.3f;

    private static readonly LocalizedText _inOrderString = new("dailyReward.inOrder");
    private static readonly LocalizedText _waitsString = new("dailyReward.waits");
    private static readonly LocalizedText _nextString = new("dailyReward.next");

    private RewardCalendar? _calendar;

    public DailyRewardWindow() : base(WindowId.DailyReward) => Slots = new RowList<DailyRewardUISlot>(this);

    public RowList<DailyRewardUISlot> Slots { get; }

    /// <summary>How the days open or, while none is open, when the next one does.</summary>
    [ObservableProperty]
    public partial string Explanation { get; private set; } = "";

    /// <summary>The place of the day below the lamp, counted from 0.</summary>
    [ObservableProperty]
    public partial int LampPlace { get; private set; }

    [ObservableProperty]
    public partial bool IsLampOn { get; private set; }

    // The menu's controller may go before its windows.
    private DailyRewardService Service => field ??= Services.GameFactory.MenuSceneController!.DailyRewards;

    public override void Open()
    {
        base.Open();
        _calendar = Service.Calendar;
        var most = _calendar.Rewards.Where(reward => reward.dailyRewardType == CurrencyType.Gold).Max(reward => reward.rewardCount);
        Slots.Fill(_calendar.Rewards, (slot, reward) => slot.InitRewardSlot(reward, most, Select, Service.ClaimReward));
        ShowDays();
        LampPlace = Math.Max(0, Slots.ToList().FindIndex(slot => slot.IsOpen));
        IsLampOn = false;
        StartRoutine(GoOnSoon());
    }

    protected override void InitOnStartMonoBeh()
    {
        Service.OnRewardClaimed.Add(ShowClaimed);
        Service.OnRewardAvailable.Add(ShowReward);
    }

    protected override void OnFrame() => Explanation = Service.IsReady
        ? (_calendar is RewardWeek ? _waitsString : _inOrderString)[Languages.OfPlayer]
        : string.Format(CultureInfo.InvariantCulture, _nextString[Languages.OfPlayer], Service.CountDown);

    private void ShowDays()
    {
        foreach (var slot in Slots)
            slot.Show(_calendar!.IsClaimed(slot.Reward.rewardDay), Service.IsOpen(slot.Reward));
    }

    private void ShowReward()
    {
        ShowDays();
        Select(Slots.FirstOrDefault(slot => slot.IsOpen));
    }

    private void Select(DailyRewardUISlot? slot)
    {
        Slots.Selected = slot;
        IsLampOn = slot is not null;
        if (slot is not null)
            LampPlace = Slots.IndexOf(slot);
    }

    private void ShowClaimed(DailyRewardConfig reward)
    {
        if (!active || Slots.FirstOrDefault(slot => slot.Reward == reward) is not { } claimed)
            return;
        Select(null);
        claimed.ShowResult();
        StartRoutine(GoOnSoon());
    }

    private IEnumerator<Wait> GoOnSoon()
    {
        yield return Wait.RealSeconds(SecondsOfDark);
        ShowReward();
    }
}
