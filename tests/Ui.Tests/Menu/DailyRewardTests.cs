using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Menu;
using Kestrava.Game.Startup;
using Kestrava.Game.Tests.Menu;
using Kestrava.Ui.Menu;

namespace Kestrava.Ui.Tests.Menu;

public sealed class DailyRewardTests : MenuTest
{
    private const string LastClaim = "LastRewardClaimTime";
    private const string WeekStart = "sign_up_time";

    private static GameRegimeWindow Home => Window<GameRegimeWindow>();

    private static DailyRewardWindow Calendar => Window<DailyRewardWindow>();

    private static float Earned => Player.Gold - FirstRewards.WelcomeGold;

    private static int? OpenDay => Calendar.Slots.Selected?.Reward.rewardDay;

    public DailyRewardTests() => StartToMenu();

    [Fact]
    public void A_reward_a_day_then_a_week_that_begins_again()
    {
        float[] gold = [50, 50, 50, 50, 110, 110, 210, 220, 230, 240, 250, 260, 270, 310, 320];
        var badges = Player.badge.Value;
        var stars = Player.battleStars.Value;
        for (var day = 0; day < gold.Length; day++)
        {
            OpenCalendar();
            Assert.Equal(day % 7 + 1, OpenDay);
            Press(Calendar.Slots.Selected!.ClaimButton);
            Run(1);
            Assert.Equal((gold[day], false, null), (Earned, Home.DailyRewardButton.Interactable, OpenDay));
            Calendar.Close();
            MoveClock(TimeSpan.FromHours(23));
            Assert.False(Home.DailyRewardButton.Interactable);
            Assert.StartsWith("00:59:", Home.DailyRewards!.CountDown);
            MoveClock(TimeSpan.FromHours(1));
        }
        Assert.Equal((badges + 5, stars + 30, 15), (Player.badge.Value, Player.battleStars.Value, Player.xP.Value));
    }

    [Fact]
    public void Days_of_the_week_wait_and_the_last_one_waits_for_the_others()
    {
        BeginWeek(daysAgo: 9);
        OpenCalendar();
        Assert.Equal(1, OpenDay);
        Press(Calendar.Slots[6].SelectButton);
        Assert.Equal(1, OpenDay);
        Press(Calendar.Slots[3].SelectButton);
        Press(Calendar.Slots[3].ClaimButton);
        Run(1);
        Assert.Equal((10, 1), (Earned, OpenDay));
        for (var claims = 0; claims < 6; claims++)
        {
            Press(Calendar.Slots.Selected!.ClaimButton);
            Run(1);
        }
        Assert.Equal((100, null), (Earned, OpenDay));
        Assert.DoesNotContain(Calendar.Slots, slot => slot.IsClaimed);
    }

    [Theory]
    [InlineData(LastClaim)]
    [InlineData(WeekStart)]
    public void A_clock_that_was_set_back_a_year_locks_nothing_for_longer_than_a_day(string key)
    {
        if (key == WeekStart)
            BeginWeek(daysAgo: -365);
        else
            Preferences.SetString(LastClaim, Write(Clock.UtcNow.AddYears(1)));
        Run(1.1f);
        Assert.Matches("^(24:00|23:59)", Home.DailyRewards!.CountDown);
        MoveClock(TimeSpan.FromDays(1));
        Assert.True(Home.DailyRewardButton.Interactable);
    }

    [Fact]
    public void Whoever_ends_the_program_after_a_claim_is_paid_once()
    {
        var file = Path.Combine(Folders.Persistent, "preferences.json");
        var wasNoted = false;
        Player.OnGoldChanged.Add(_ => wasNoted = File.ReadAllText(file).Contains("\"ClaimedRewards\": \"1\"", StringComparison.Ordinal));
        OpenCalendar();
        var reward = Calendar.Slots[0].Reward;
        Press(Calendar.Slots[0].ClaimButton);
        Assert.True(wasNoted);
        Assert.Equal(7000, WalletStorage.Load()!.goldUnits);

        Preferences.Reload();
        Home.DailyRewards!.ClaimReward(reward);
        Assert.Equal(50, Earned);
    }

    [Fact]
    public void A_week_can_be_tried_out_in_minutes()
    {
        var week = new RewardWeek(Get<IStaticDataService>().WeeklyRewardConfigList) { testMode = true };
        var now = Clock.UtcNow.UtcDateTime;
        week.Follow(now);
        week.BeginAgain(now);
        Assert.Equal([false, true, false], new[] { (2, 1.9), (2, 2.1), (3, 2.1) }.Select(time => week.IsOpen(time.Item1, now.AddMinutes(time.Item2))));
    }

    private static void OpenCalendar()
    {
        Press(Home.DailyRewardButton);
        Run(0.5f);
    }

    private static void BeginWeek(double daysAgo)
    {
        Preferences.SetString("ClaimedRewards", "1,2,3,4,5,6,7");
        Preferences.SetString(WeekStart, Write(Clock.UtcNow.AddDays(-daysAgo)));
        Run(1.1f);
    }

    /// <summary>What has happened lies further back.</summary>
    private static void MoveClock(TimeSpan time)
    {
        foreach (var key in new[] { LastClaim, WeekStart }.Where(key => Preferences.GetString(key).Length > 0))
            Preferences.SetString(key, Write(DateTimeOffset.Parse(Preferences.GetString(key), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal) - time));
        Run(1.1f);
    }

    private static string Write(DateTimeOffset time) => time.UtcDateTime.ToString("o", CultureInfo.InvariantCulture);
}
