/*
 * Checks the ladder of ranks, the honour cards and the daily and weekly rewards. Check tests the
 * ranks first, then the cards, and passes both reward lists to the local function CheckRewards,
 * which applies the same rules with a different set of currencies and writes to the captured
 * report.
 */
using Kestrava.Game.Core;
using Kestrava.Game.Startup;

namespace Kestrava.Game.Tools;

/// <summary>What the player climbs and collects.</summary>
internal static class ProfileRules
{
    // The campaigns open at this rank.
    private const int CampaignRank = 5;
    private const int CampaignExperience = 500;

    private static readonly CurrencyType[] _dailyRewards = [CurrencyType.Gold, CurrencyType.Badge, CurrencyType.Experiance, CurrencyType.Star];

    public static void Check(StaticDataService data, DataReport report)
    {
        var ranks = data.RanksConfigs;
        report.Count("ranks", ranks.Count);
        // The count is tested first, so ranks[0] is read only when it exists.
        report.Require(ranks.Count >= 2 && ranks[0].rankExperience == 0, "ranks.json: the first rank must be free, and there must be another.");
        // Each rank is paired with the next and must lie strictly below it: 0, 100, 100 fails at
        // the second pair. A list of one has no pairs and passes here.
        report.Require(
            ranks.Zip(ranks.Skip(1)).All(pair => pair.First.rankExperience < pair.Second.rankExperience),
            "ranks.json: the experience must rise.");
        // Without such a rank the left side is null, which does not equal the number, so a missing
        // rank is reported like a wrong one.
        report.Require(
            ranks.FirstOrDefault(rank => rank.rankLevel == CampaignRank)?.rankExperience == CampaignExperience,
            $"ranks.json: rank {CampaignRank} must be reached with {CampaignExperience}, where the campaigns open.");

        report.RequireAll<HonorsType>("cards.json", honor => data.CardConfigList.Any(card => card.honorsType == honor));
        CheckRewards("dailyRewards.json", data.DailyRewardConfigList, _dailyRewards);
        CheckRewards("weeklyRewards.json", data.WeeklyRewardConfigList, [CurrencyType.Gold]);

        void CheckRewards(string file, IReadOnlyList<DailyRewardConfig> rewards, CurrencyType[] granted)
        {
            report.Count($"rewards in {file}", rewards.Count);
            for (var place = 0; place < rewards.Count; place++)
            {
                var reward = rewards[place];
                // Days count from 1 and places from 0, so the list must run 1, 2, 3 without a gap
                // or repeat.
                report.Require(reward.rewardDay == place + 1 && reward.rewardCount > 0, $"{file}: day {reward.rewardDay} stands at the wrong place or grants nothing.");
                report.Require(granted.Contains(reward.dailyRewardType), $"{file}: {reward.dailyRewardType} cannot be granted.");
            }
        }
    }
}
