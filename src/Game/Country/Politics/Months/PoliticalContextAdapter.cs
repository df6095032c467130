/*
 * Turns the planners' figures into the monthly context, clamping the shares it takes over.
 * Economic stress is worked out first, since weariness in war builds on it.
 */
using Kestrava.Game.Ai;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Country;

/// <summary>Tells the politics of a computer country what its planners know.</summary>
public static class PoliticalContextAdapter
{
    private const float Unknown = -1;

    /// <param name="stability">From 0 to 100.</param>
    /// <param name="corruption">
    /// Above 0 for a corrupt country. The economy's modifier counts the other way round: there corruption lowers income.
    /// </param>
    public static PoliticalMonthlyContext BuildForAI(
        CountryAI country, CountryDecisionContext decision, int year, int month, float stability, float corruption)
    {
        var context = new PoliticalMonthlyContext
        {
            year = year,
            month = month,
            stability01 = Clamp01(stability / 100),
            economyStress01 = GetEconomyStress(decision),
            armyLoyalty01 = Unknown,
            warWeariness01 = Unknown,
            intelligenceControl01 = Unknown,
            corruption01 = Clamp01(corruption),
            internalRisk01 = Clamp01(decision.internalRisk01),
            externalThreat01 = Clamp01(decision.maxThreat01),
            isWar = country.IsWar,
        };
        if (country.IsWar)
        {
            context.warMonths = Math.Max(0, country.WarMonthCounter);
            // The first month of war adds nothing and the 24th reaches the full 0.6, as (24 - 1) /
            // 23 is 1. In peace the field keeps Unknown.
            context.warWeariness01 = Clamp01(0.6f * Clamp01((context.warMonths - 1) / 23f)
                + 0.15f * (decision.internalRisk01 + context.economyStress01)
                + 0.1f * (1 - context.stability01));
        }
        return context;
    }

    private static float GetEconomyStress(CountryDecisionContext decision)
    {
        // Ten months of budget or more give 0, 1.5 or fewer give 1.
        var emptyTreasury = Clamp01((10 - decision.budgetMonths) / 8.5f);
        // A balance of -50 against an income of 100 gives 0.5. With next to no income, being below
        // zero at all counts in full.
        var debt = decision.monthIncome > 0.01f
            ? Clamp01(-decision.balance / Math.Max(decision.monthIncome, 1))
            : decision.balance < 0 ? 1 : 0;
        // An army of 150 under a cap of 100 gives 0.5; a cap below 1 skips the division.
        var oversizedArmy = decision.armyCap >= 1 ? Clamp01((decision.ourArmy - decision.armyCap) / (float)decision.armyCap) : 0;
        return Clamp01(0.45f * emptyTreasury + 0.35f * debt + 0.2f * oversizedArmy);
    }
}
