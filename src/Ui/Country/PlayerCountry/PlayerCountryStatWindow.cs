using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Core;
using Kestrava.Game.Diplomacy;
using Kestrava.Game.Map;
using Kestrava.Game.Startup;

namespace Kestrava.Ui.Country;

/// <summary>Compares the land of the player's country with that of its neighbours.</summary>
public sealed partial class PlayerCountryStatWindow : Component
{
    /// <summary>The player's country first, then the neighbours that it has an embassy in.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<ProvinceBar> Chart { get; private set; } = [];

    public void Open(MapGameController player)
    {
        UpdateProvinceCountChart(player);
        Owner.SetActive(true);
    }

    private void UpdateProvinceCountChart(MapGameController player)
    {
        var neighbours = player.Neighbours
            .Select(player.diplomaticReletions.GetCountryRelation)
            .OfType<CountryReletion>()
            .Select(relation => relation.countryConfig)
            .ToList();
        if (neighbours.Count == 0)
            return;
        var countries = neighbours.Prepend(player.countryConfig)
            .Select(country => (Config: country, Provinces: player.map.GetCountry(country.CountryIndex)?.provinces.Count ?? 0))
            .ToList();
        var most = Math.Max(1, countries.Max(country => country.Provinces));
        var staticData = AllServices.Container.Get<IStaticDataService>();
        Chart =
        [
            .. countries.Select(country => new ProvinceBar(
                country.Config.CountryName,
                staticData.GetImage(SpriteCategory.Flag, country.Config.FlagKey),
                country.Provinces,
                (float)country.Provinces / most,
                IsPlayer: country.Config == player.countryConfig)),
        ];
    }
}

/// <summary>A country in the chart; <paramref name="Length"/> is its share of the longest bar.</summary>
public sealed record ProvinceBar(string Country, Sprite? Flag, int Provinces, float Length, bool IsPlayer);
