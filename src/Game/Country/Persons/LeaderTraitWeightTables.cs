using Kestrava.Game.Core;
using static Kestrava.Game.Core.LeaderTraitType;

namespace Kestrava.Game.Country;

/// <summary>How often the traits come up among the people made for a post. The order of the entries belongs to the data.</summary>
public static class LeaderTraitWeightTables
{
    public static IReadOnlyDictionary<MinistryType, OrderedDictionary<LeaderTraitType, int>> ByMinistry { get; } =
        new Dictionary<MinistryType, OrderedDictionary<LeaderTraitType, int>>
        {
            [MinistryType.FinanceMinistry] = new()
            {
                [Technocrat] = 35,
                [Pragmatist] = 30,
                [Populist] = 20,
                [Honest] = 20,
                [Corrupt] = 15,
                [Ideologue] = 5,
                [Deceitful] = 5,
            },
            [MinistryType.DefenceMinistry] = new()
            {
                [Hawk] = 35,
                [Cautious] = 25,
                [Pragmatist] = 20,
                [Ideologue] = 15,
                [Honorable] = 10,
                [Populist] = 5,
            },
            [MinistryType.HeadOfIntelligence] = new()
            {
                [Paranoid] = 35,
                [Deceitful] = 30,
                [Pragmatist] = 20,
                [Trusting] = 10,
                [Honorable] = 5,
            },
            [MinistryType.HeadOfState] = new()
            {
                [Pragmatist] = 20,
                [Populist] = 20,
                [Technocrat] = 15,
                [Hawk] = 15,
                [Cautious] = 12,
                [Honorable] = 12,
                [Deceitful] = 10,
                [Paranoid] = 10,
                [Ideologue] = 12,
                [Corrupt] = 10,
                [Honest] = 10,
                [Trusting] = 8,
            },
        };
}
