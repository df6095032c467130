using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Country;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Country;

/// <summary>Compares the land of the player's country with that of its neighbours, and shows where they lie.</summary>
public sealed partial class PlayerCountryStatWindow : Component
{
    /// <summary>The player's country and the neighbours that it has an embassy in, the largest first.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<ProvinceBar> Chart { get; private set; } = [];

    /// <summary>The player's country and all that it has a border with, for the map.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<MapFlag> Flags { get; private set; } = [];

    public void Open(MapGameController player, GameServices services)
    {
        UpdateProvinceCountChart(player, services.StaticData);
        Flags =
        [
            .. player.Neighbours
                .Select(services.Countries.GetCountry)
                .OfType<ICountry>()
                .Prepend(player)
                .Select(country => new MapFlag(
                    country.CountryIndex,
                    country.countryConfig.ShownName,
                    services.StaticData.GetImage(SpriteCategory.Flag, country.countryConfig.FlagKey),
                    country.IsPlayer)),
        ];
        Owner.SetActive(true);
    }

    private void UpdateProvinceCountChart(MapGameController player, IStaticDataService staticData)
    {
        var neighbours = player.Neighbours
            .Select(player.diplomaticReletions.GetCountryRelation)
            .OfType<CountryReletion>()
            .Select(relation => relation.countryConfig)
            .ToList();
        if (neighbours.Count == 0)
            return;
        var countries = neighbours.Prepend(player.countryConfig)
            .Select(country => (Config: country, Provinces: player.map.GetCountry(country.CountryIndex)?.provinces.Count ?? 0, IsPlayer: country == player.countryConfig))
            .OrderByDescending(country => country.Provinces)
            .ToList();
        var most = Math.Max(1, countries.Max(country => country.Provinces));
        Chart =
        [
            .. countries.Select(country => new ProvinceBar(
                country.Config.ShownName,
                staticData.GetImage(SpriteCategory.Flag, country.Config.FlagKey),
                country.Provinces,
                (float)country.Provinces / most,
                country.IsPlayer)),
        ];
    }
}

/// <summary>A country in the chart; <paramref name="Length"/> is its share of the longest bar.</summary>
public sealed record ProvinceBar(string Country, Sprite? Flag, int Provinces, float Length, bool IsPlayer);

/// <summary>A country whose flag stands on a map.</summary>
public sealed record MapFlag(int Index, string Country, Sprite? Flag, bool IsPlayer);
