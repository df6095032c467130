using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Game.Country;

/// <summary>What the player sees of his country: how it stands, and what the next month brings.</summary>
public sealed partial class ResourceCalculator
{
    private float _unitLimit;

    public void RenewOutlook()
    {
        if (_player is not { provinces.Count: > 0 } player)
            return;
        var economy = player.countryEconomy;
        Renew(economy.Stability, GetCountryStability(player.CountryIndex));
        Renew(economy.Population, GetCountryPopulation(player.CountryIndex));
        Renew(economy.Gdp, GetCountryGDP(player) / Billion);
        Renew(economy.PlaneStability, GetComingStability(player));
        Renew(economy.PlanePower, MathF.Min(GetCountryPlanePower(player), CountryEconomy.MaxShare - economy.Power.Value));
        Renew(economy.PlaneRecruit, MathF.Min(GetCountryPlaneRecruits(player), economy.MaxRecruit - economy.Recruit.Value));
        Renew(economy.PlaneGoldIncome, GetGoldBalance(player));
        GetCountryIncomeBalance(player);
        RenewUnitLimit(player);
    }

    /// <summary>The limit always stands beside the recruits, so those who show them have to write both anew.</summary>
    private void RenewUnitLimit(MapGameController player)
    {
        var limit = GetMaxArmyUnitsCap(player.CountryIndex);
        if (limit == _unitLimit)
            return;
        _unitLimit = limit;
        player.countryEconomy.Recruit.BeforeSetNewValue.Raise(player.countryEconomy.Recruit.Value);
    }

    /// <summary>Provinces that are as content as they can be do not become more so.</summary>
    private float GetComingStability(MapGameController player)
    {
        var courtBonus = GetCourtBonus(player);
        var sum = 0f;
        foreach (var province in player.provinces)
            sum += province.LimitStabilityChange(GetStabilityChange(province, player, courtBonus));
        return sum / player.provinces.Count;
    }

    /// <summary>Listeners hear of changes alone.</summary>
    private static void Renew(ResourceValue resource, float value)
    {
        if (!resource.Value.Equals(value))
            resource.Value = value;
    }
}
