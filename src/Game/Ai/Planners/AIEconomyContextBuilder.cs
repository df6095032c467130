using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

public static class AIEconomyContextBuilder
{
    private const float LongestRunway = 60;

    public static EconomyDecisionContext Build(CountryAI country, CountryDecisionContext decision)
    {
        var balance = decision.balance;
        var runway = Math.Clamp(decision.budgetMonths, 0, LongestRunway);
        return new EconomyDecisionContext
        {
            money = decision.money,
            balance = balance,
            budgetMonths = runway,
            econWeak01 = GetWeakness01(decision.money, balance, runway),
            stability01 = country.countryEconomy.Stability01,
            internalRisk01 = decision.internalRisk01,
            isWar = country.IsWar,
            canBuildShipyard = decision.canBuildShipyard,
            milFactoriesDeficit = GetDeficit(GetFactoriesNeed(country, decision, runway), decision.milFactoriesCount),
            airportsDeficit = GetDeficit(GetAirportsNeed(country, decision, runway), decision.airportsCount),
            shipyardsDeficit = GetDeficit(GetShipyardsNeed(country, decision, runway), decision.shipyardsCount),
        };
    }

    private static float GetWeakness01(float money, float balance, float runway) => Clamp01(
        0.45f * Clamp01((15 - balance) / 25)
        + 0.35f * Clamp01((450 - money) / 330) * (1 - 0.55f * Clamp01(balance / 8))
        + 0.2f * Clamp01((12 - runway) / 9));

    private static int GetFactoriesNeed(CountryAI country, CountryDecisionContext decision, float runway) => decision.provincesCount switch
    {
        0 => 0,
        1 => decision.balance < 0 && runway < 4 ? 0 : 1,
        var provinces => Math.Clamp(
            (int)MathF.Round(provinces / (float)Math.Max(country.Difficulty.manufactiryPerProvinceCoef, 1)), 1, 8),
    };

    private static int GetAirportsNeed(CountryAI country, CountryDecisionContext decision, float runway)
    {
        var provinces = decision.provincesCount;
        if (decision.balance < -1 || runway < 5 || provinces < Math.Min(country.Difficulty.minProvinceCountToBuildAviation, 6))
            return 0;
        return provinces >= 20 && decision.balance >= 1 && runway >= 14 ? 2 : 1;
    }

    private static int GetShipyardsNeed(CountryAI country, CountryDecisionContext decision, float runway)
    {
        if (decision.balance < 0 || runway < 8 || !decision.canBuildShipyard)
            return 0;
        return (decision.provincesCount >= 25 || country.IsWar) && runway >= 18 && decision.balance >= 2 ? 2 : 1;
    }

    private static int GetDeficit(int need, int count) => Math.Max(need - count, 0);
}
