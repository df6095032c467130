using CommunityToolkit.Mvvm.ComponentModel;
using Kestrava.Engine;
using Kestrava.Game.Map;

namespace Kestrava.Game.Ui.Country.PlayerCountry;

/// <summary>Compares the land of the player's country with that of its neighbours.</summary>
public sealed partial class PlayerCountryStatWindow : Component
{
    /// <summary>The player's country first, then the neighbours that it has an embassy in.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<ProvinceBar> Chart { get; private set; } = [];

    public void Open(MapGameController country)
    {
        UpdateProvinceCountChart(country);
        Owner.SetActive(true);
    }

    private void UpdateProvinceCountChart(MapGameController country)
    {
        var neighbours = (country.map.GetCountry(country.CountryIndex)?.neighbours ?? [])
            .Select(country.diplomaticReletions.GetCountryRelation)
            .OfType<Diplomacy.CountryReletion>()
            .Select(relation => relation.countryConfig)
            .ToList();
        if (neighbours.Count == 0)
            return;
        var counts = neighbours.Prepend(country.countryConfig)
            .Select(shown => (shown.CountryName, Provinces: country.map.GetCountry(shown.CountryIndex)?.provinces.Count ?? 0))
            .ToList();
        var most = Math.Max(1, counts.Max(count => count.Provinces));
        Chart = [.. counts.Select((count, place) => new ProvinceBar(count.CountryName, count.Provinces, (float)count.Provinces / most, IsPlayer: place == 0))];
    }
}

/// <summary>A country in the chart; <paramref name="Length"/> is its share of the longest bar.</summary>
public sealed record ProvinceBar(string Country, int Provinces, float Length, bool IsPlayer);
