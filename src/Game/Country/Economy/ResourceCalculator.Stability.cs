using Kestrava.Game.Ai;
using Kestrava.Game.Core;
using Kestrava.Game.Map;
using Kestrava.Game.Map.Provinces;
using static Kestrava.Game.Country.Politics.Share;

namespace Kestrava.Game.Country;

/// <summary>
/// How content the people are. A calm month adds about a point, discontent takes some of it away, the more the higher the
/// stability stands: so each country settles where the two meet. Wealth, a trusted leader and courts lift that level.
/// </summary>
public sealed partial class ResourceCalculator
{
    private const float LowStability = 30;
    private const float DangerousStability = 10;
    private const float LostStability = 0.5f;
    private const float SafeStability = 40;

    // What a month of discontent costs at full stability
    private const float DiscontentOfThePoor = 3.5f;
    private const float DiscontentOfTheRich = 1.2f;

    /// <summary>The part of it that a leader whom everybody trusts would calm, and one whom nobody trusts would add.</summary>
    private const float LeaderShare = 0.5f;

    // Each warning comes once for every fall
    private bool isNeedStabilityWorning1 = true;
    private bool isNeedStabilityWorning2 = true;

    public float GetCountryPlaneStability(ICountry country)
    {
        if (country.provinces.Count == 0)
            return 0;
        var mood = GetMood(country);
        var sum = 0f;
        foreach (var province in country.provinces)
            sum += GetStabilityChange(province, country, mood);
        return sum / country.provinces.Count;
    }

    public float GetProvincePlaneStability(Province province, ICountry country) => GetStabilityChange(province, country, GetMood(country));

    public float GetCountryStability(int countryIndex)
    {
        if (_map?.GetCountry(countryIndex) is not { provinces.Count: > 0 } country)
            return 1;
        var sum = 0f;
        foreach (var province in country.provinces)
            sum += province.Stability.Value;
        return sum / country.provinces.Count;
    }

    private void SettleStability(ICountry country)
    {
        if (country.provinces.Count == 0)
            return;
        var economy = country.countryEconomy;
        var mood = GetMood(country);
        var sum = 0f;
        foreach (var province in country.provinces)
        {
            var change = GetStabilityChange(province, country, mood);
            province.PlaneStability.Value = change;
            province.ChangeStability(change, true);
            sum += change;
        }
        economy.Stability.Value = GetCountryStability(country.CountryIndex);
        economy.PlaneStability.Value = sum / country.provinces.Count;
        if (country == _player)
            WarnOfLowStability(economy.Stability.Value);
    }

    private static float GetStabilityChange(Province province, ICountry country, (float CourtBonus, float Discontent) mood)
    {
        var change = !country.IsWar ? 1 : province.ProvinceOccupation.isOccupied ? -2 : -1;
        return (1 + country.countryEconomy.stabilityKumulativeModificator) * (change + mood.CourtBonus)
            - province.Stability.Value / 100 * mood.Discontent;
    }

    /// <summary>What all provinces of the country share. In war other worries take the place of discontent.</summary>
    private (float CourtBonus, float Discontent) GetMood(ICountry country)
    {
        var courts = GetNationalBonus(country, BuildingType.Court, GetBuildings(country).court, ModificatorType.UpStability);
        if (country.IsWar)
            return (courts, 0);
        var discontent = float.Lerp(DiscontentOfThePoor, DiscontentOfTheRich, GetProsperity01(country));
        return (courts, discontent * (1 - LeaderShare * country.government.leaderTraits.Trust));
    }

    /// <summary>From 0 where people live on 500 dollars a year (of 2025) to 1 where they live on 50 000.</summary>
    private float GetProsperity01(ICountry country)
    {
        var people = country.countryEconomy.Population.Value * 1000;
        return people > 0 ? Clamp01(MathF.Log10(MathF.Max(GetProduct(country) / people / 500, 1)) / 2) : 0;
    }

    private void WarnOfLowStability(float stability)
    {
        if (stability < LowStability && isNeedStabilityWorning1)
        {
            isNeedStabilityWorning1 = false;
            _player!.LowStabilityWarningPopUp();
        }
        if (stability < DangerousStability && isNeedStabilityWorning2)
        {
            isNeedStabilityWorning2 = false;
            _player!.LowStabilityWarningPopUp();
        }
        if (stability < LostStability)
            _player!.RevoltDevideCountry(_player.CountryIndex);
        if (stability > SafeStability)
            isNeedStabilityWorning1 = isNeedStabilityWorning2 = true;
    }
}
