using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Menu;

/// <summary>
/// The rewards of a week, which begins again and again. Each day opens one, which then waits for the player. Whoever
/// claims the last ends the week, so that one opens only when nothing else is left.
/// </summary>
public sealed class RewardWeek(IReadOnlyList<DailyRewardConfig> rewards) : RewardCalendar(rewards)
{
    private const string StartKey = "sign_up_time";

    /// <summary>Lets minutes count as days, to try out a week in one sitting.</summary>
    public bool testMode { get; init; }

    private TimeSpan Day => testMode ? TimeSpan.FromMinutes(1) : TimeSpan.FromDays(1);

    public override bool IsClaimed(int day) => Preferences.GetInt(KeyOf(day)) == 1;

    public override bool IsOpen(int day, DateTime now) => !IsClaimed(day) && now >= OpeningOf(day) && (!IsLast(day) || Rewards.All(IsSettled));

    public override DateTime? FindNextOpening(DateTime now) =>
        FindOpen(now) is null && Rewards.FirstOrDefault(reward => !IsClaimed(reward.rewardDay)) is { } next ? OpeningOf(next.rewardDay) : null;

    public override void Follow(DateTime now)
    {
        if (ReadTime(StartKey) is not { } start || start > now)
            WriteTime(StartKey, now, "Z");
    }

    public override void NoteClaim(int day, DateTime now)
    {
        Preferences.SetInt(KeyOf(day), 1);
        if (IsLast(day))
            BeginAgain(now);
    }

    /// <summary>A new week starts now, with no day open yet.</summary>
    public void BeginAgain(DateTime now)
    {
        foreach (var reward in Rewards)
            Preferences.Delete(KeyOf(reward.rewardDay));
        WriteTime(StartKey, now, "Z");
    }

    private static string KeyOf(int day) => $"reward_claimed_{day}";

    private bool IsLast(int day) => day == Rewards[^1].rewardDay;

    private bool IsSettled(DailyRewardConfig reward) => IsLast(reward.rewardDay) || IsClaimed(reward.rewardDay);

    private DateTime OpeningOf(int day) => ReadTime(StartKey) is { } start ? start + Day * day : DateTime.MaxValue;
}
