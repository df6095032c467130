using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Menu;

/// <summary>
/// Days with a reward each, of which the preferences know what was claimed and when. It tells what can be claimed at a
/// given moment and notes a claim; it pays nothing.
/// </summary>
public abstract class RewardCalendar(IReadOnlyList<DailyRewardConfig> rewards)
{
    private const string TimeFormat = "yyyy-MM-ddTHH:mm:ss.fffffff";

    public IReadOnlyList<DailyRewardConfig> Rewards { get; } = rewards;

    public abstract bool IsClaimed(int day);

    public abstract bool IsOpen(int day, DateTime now);

    /// <summary>When the next day opens if none is open now; nothing when there will be none.</summary>
    public abstract DateTime? FindNextOpening(DateTime now);

    /// <summary>To be called before anything is asked: the clock may have been set back, which must lock no day for longer than usual.</summary>
    public abstract void Follow(DateTime now);

    public abstract void NoteClaim(int day, DateTime now);

    /// <summary>The day that is offered first: the earliest that is open.</summary>
    public DailyRewardConfig? FindOpen(DateTime now) => Rewards.FirstOrDefault(reward => IsOpen(reward.rewardDay, now));

    /// <summary>A stored moment, or nothing when there is none that can be read.</summary>
    protected static DateTime? ReadTime(string key) =>
        DateTime.TryParse(Preferences.GetString(key), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time)
            ? time
            : null;

    protected static void WriteTime(string key, DateTime time, string zone = "") =>
        Preferences.SetString(key, time.ToString(TimeFormat, CultureInfo.InvariantCulture) + zone);
}
