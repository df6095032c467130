using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using static Kestrava.Game.Country.Share;

namespace Kestrava.Game.Ai;

/// <summary>How strong a country looks from outside, from 0 to 1.</summary>
internal static class CountryPower
{
    /// <summary>By its units and its land.</summary>
    public static float GetCountryPowerApprox01(ICountry country) =>
        0.65f * Clamp01((country.army.GetAllArmyUnitsCount() - 2) / 38f) + 0.35f * Clamp01((country.provinces.Count - 2) / 78f);

    /// <summary>By the greatest of its allies. Nobody counts on those of the player.</summary>
    public static float GetProtectorPower01(ICountry country)
    {
        if (country.IsPlayer)
            return 0;
        var power = 0f;
        foreach (var ally in country.diplomaticReletions.Allies)
        {
            power = MathF.Max(power, ally.countryStatus switch
            {
                CountrySizeStatus.RegionalPower => 0.45f,
                CountrySizeStatus.GreatPower => 0.75f,
                CountrySizeStatus.Superpower => 1,
                _ => 0,
            });
        }
        return power;
    }
}
