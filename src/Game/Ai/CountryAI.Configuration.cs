using Kestrava.Game.Core;

namespace Kestrava.Game.Ai;

/// <summary>Who the country is. A save of an older version may tell less than it needs, or nothing at all.</summary>
public sealed partial class CountryAI
{
    /// <summary>The record of a country that was once saved without its identity.</summary>
    private static bool IsLegacyOrEmptyCountryConfig(CountryConfig? config) =>
        config is null
        || (config is { isRebel: false, isCreatedCountry: false, isCustomFlag: false, isCustomName: false, isSatellite: false, isMilitaryExporter: false }
            && config is { CountryPopulation: <= 0, GDP: <= 0, WarList.Count: 0, FriendList.Count: 0, EnemyList.Count: 0 }
            && string.IsNullOrWhiteSpace(config.CountryName + config.FlagKey));

    private CountryConfig ResolveCountryConfigForInit(CountryConfig? saved)
    {
        var known = _world.StaticData.GetCountryConfigStatic(CountryIndex);
        var config = (IsLegacyOrEmptyCountryConfig(saved) ? known : saved!).Clone();
        if (!isRebel)
            RepairMissingCountryConfigFields(config, known);
        NormalizeResolvedCountryConfig(config);
        return config;
    }

    private static void RepairMissingCountryConfigFields(CountryConfig target, CountryConfig fallback)
    {
        if (string.IsNullOrWhiteSpace(target.CountryName))
            target.CountryName = fallback.CountryName;
        if (string.IsNullOrWhiteSpace(target.FlagKey))
            target.FlagKey = fallback.FlagKey;
        if (target.CountryPopulation <= 0)
            target.CountryPopulation = fallback.CountryPopulation;
        if (target.GDP <= 0)
            target.GDP = fallback.GDP;
        if (target.Copmlication < 1)
            target.Copmlication = fallback.Copmlication;
        if (target.CountryEconomic == default)
            target.CountryEconomic = fallback.CountryEconomic;
        if (target.CountryDemocracy == default)
            target.CountryDemocracy = fallback.CountryDemocracy;
    }

    /// <summary>A country that was founded while playing is known to the map alone.</summary>
    private void NormalizeResolvedCountryConfig(CountryConfig config)
    {
        config.CountryIndex = CountryIndex;
        config.isRebel |= isRebel;
        if (string.IsNullOrWhiteSpace(config.CountryName))
            config.CountryName = string.IsNullOrWhiteSpace(_country?.name) ? (isRebel ? "Rebel_" : "Country_") + CountryIndex : _country.name;
        if (isRebel && string.IsNullOrWhiteSpace(config.FlagKey))
            config.FlagKey = _world.StaticData.CountryRebelConfigs.FlagKey;
    }
}
