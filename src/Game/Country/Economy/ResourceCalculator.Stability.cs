using Kestrava.Game.Core;
using Kestrava.Game.Map;

namespace Kestrava.Game.Country;

/// <summary>
/// How content the people are. Peace mends what war breaks; courts help, and the government decides how fast it goes, or
/// whether it turns round.
/// </summary>
public sealed partial class ResourceCalculator
{
    private const float LowStability = 30;

    /// <summary>From here it is not far to the end.</summary>
    internal const float DangerousStability = 10;

    /// <summary>Below this a country falls apart.</summary>
    private const float BreakingStability = 0.5f;
    private const float SafeStability = 40;

    // Each warning comes once for every fall
    private bool isNeedStabilityWorning1 = true;
    private bool isNeedStabilityWorning2 = true;

    public float GetCountryPlaneStability(ICountry country)
    {
        if (country.provinces.Count == 0)
            return 0;
        var courtBonus = GetCourtBonus(country);
        var sum = 0f;
        foreach (var province in country.provinces)
            sum += GetStabilityChange(province, country, courtBonus);
        return sum / country.provinces.Count;
    }

    public float GetProvincePlaneStability(Province province, ICountry country) => GetStabilityChange(province, country, GetCourtBonus(country));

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
        var courtBonus = GetCourtBonus(country);
        var sum = 0f;
        foreach (var province in country.provinces)
        {
            var change = GetStabilityChange(province, country, courtBonus);
            province.PlaneStability.Value = change;
            province.ChangeStability(change, true);
            sum += change;
        }
        economy.Stability.Value = GetCountryStability(country.CountryIndex);
        economy.PlaneStability.Value = sum / country.provinces.Count;
        if (country == _player)
            WarnOfLowStability(economy.Stability.Value);
    }

    private static float GetStabilityChange(Province province, ICountry country, float courtBonus)
    {
        var change = !country.IsWar ? 1 : province.ProvinceOccupation.isOccupied ? -2 : -1;
        return (1 + country.countryEconomy.stabilityKumulativeModificator) * (change + courtBonus);
    }

    private float GetCourtBonus(ICountry country) =>
        GetNationalBonus(country, BuildingType.Court, ModificatorType.UpStability);

    private void WarnOfLowStability(float stability)
    {
        if (stability < LowStability && isNeedStabilityWorning1 || stability < DangerousStability && isNeedStabilityWorning2)
            _player!.LowStabilityWarningPopUp();
        NoteWarnings(stability);
        if (stability < BreakingStability)
            _player!.Services.Diplomacy.RevoltDevideCountry(_player);
    }

    /// <summary>What the stability gives reason to warn of has been told, now or before the game was saved.</summary>
    private void NoteWarnings(float stability)
    {
        isNeedStabilityWorning1 = stability > SafeStability || isNeedStabilityWorning1 && stability >= LowStability;
        isNeedStabilityWorning2 = stability > SafeStability || isNeedStabilityWorning2 && stability >= DangerousStability;
    }
}
