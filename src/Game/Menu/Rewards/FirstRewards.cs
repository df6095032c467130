using System.Globalization;
using Kestrava.Engine;
using Kestrava.Game.Core;

namespace Kestrava.Game.Menu;

/// <summary>The rewards of a new player: one after the other, each a day after the last was claimed, and never again.</summary>
public sealed class FirstRewards(IReadOnlyList<DailyRewardConfig> rewards) : RewardCalendar(rewards)
{
    /// <summary>The gold that welcomes the owner of a new profile.</summary>
    public const int WelcomeGold = 20;

    private const string LastClaimKey = "LastRewardClaimTime";
    private const string ClaimedKey = "ClaimedRewards";

    private static readonly TimeSpan _cooldown = TimeSpan.FromHours(24);

    public DailyRewardConfig? Next => Rewards.FirstOrDefault(reward => !IsClaimed(reward.rewardDay));

    public override bool IsClaimed(int day) => ReadClaimed().Contains(day);

    public override bool IsOpen(int day, DateTime now) => Next?.rewardDay == day && now >= OpeningOfNext;

    public override DateTime? FindNextOpening(DateTime now) => Next is not null && now < OpeningOfNext ? OpeningOfNext : null;

    public override void Follow(DateTime now)
    {
        if (ReadTime(LastClaimKey) > now)
            WriteTime(LastClaimKey, now);
    }

    public override void NoteClaim(int day, DateTime now)
    {
        Preferences.SetString(ClaimedKey, string.Join(',', ReadClaimed().Append(day)));
        WriteTime(LastClaimKey, now);
    }

    private static DateTime OpeningOfNext => ReadTime(LastClaimKey) + _cooldown ?? DateTime.MinValue;

    private static IEnumerable<int> ReadClaimed() =>
        Preferences.GetString(ClaimedKey)
            .Split(',')
            .Select(text => int.TryParse(text, CultureInfo.InvariantCulture, out var day) ? day : 0)
            .Where(day => day > 0);
}
