/*
 * Checks two calculations of the computer countries without starting a game: which economic intent
 * a situation calls for, and how many armies a country may keep. Both are fed plain numbers, so
 * each case can be read as input and result.
 */
using Kestrava.Game.Ai;
using static Kestrava.Game.Ai.EconomyIntent;

namespace Kestrava.Game.Tests.Ai;

public sealed class EconomyPlannerTests
{
    /// <summary>
    /// The starting point from which each case changes only the values that matter to it.
    /// </summary>
    private static readonly EconomyDecisionContext _calm = new() { money = 400, balance = 12, budgetMonths = 30, stability01 = 1 };

    /// <summary>
    /// Neighbouring cases close in on limits: with an airport deficit, 6 budget months allow the
    /// war economy and 5.9 do not.
    /// </summary>
    public static TheoryData<EconomyIntent, EconomyDecisionContext> Choices => new()
    {
        { BuildInfrastructure, _calm },
        { IncreaseStability, _calm with { stability01 = 0, econWeak01 = 0.4f } },
        { RaiseIncome, _calm with { econWeak01 = 1, balance = 20, money = 0 } },
        { SupportWarEconomy, _calm with { airportsDeficit = 1, budgetMonths = 6, balance = -0.5f } },
        { BuildInfrastructure, _calm with { airportsDeficit = 1, budgetMonths = 5.9f } },
        { IncreaseStability, _calm with { internalRisk01 = 1, airportsDeficit = 1 } },
        { StabilizeBudget, _calm with { internalRisk01 = 1, budgetMonths = 2.9f } },
        { StabilizeBudget, _calm with { balance = -1, budgetMonths = 5.9f } },
    };

    [Theory]
    [MemberData(nameof(Choices))]
    public void A_country_does_what_it_needs_most(EconomyIntent expected, EconomyDecisionContext context) =>
        Assert.Equal(expected, AIEconomyPlanner.ChooseIntent(context, new CountryAI(), EconomyMode.Peace));

    /// <summary>
    /// Out of 100, no threat gives 18 and full threat 44; full weakness takes off 13, and full risk
    /// another 13. A maximum of 1 still gives 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0.5f, 0)]
    [InlineData(100, 0, 0, 0, 18)]
    [InlineData(100, 1, 0, 0, 44)]
    [InlineData(100, 1, 1, 0, 31)]
    [InlineData(100, 1, 1, 1, 18)]
    [InlineData(1, 0, 1, 0, 1)]
    public void Threat_calls_for_an_army_and_trouble_at_home_holds_it_down(int most, float threat, float weakness, float risk, int expected) =>
        Assert.Equal(expected, AIBrain.ComputeArmyCap(false, most, threat, weakness, risk, aggression01: 0));
}
