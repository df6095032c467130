namespace Kestrava.Game.Map;

/// <summary>The provinces of others that the player's armies hold.</summary>
public sealed partial class MapGameController
{
    private readonly List<OccupationProvinceData> _occupatedProvincesList = [];

    public IReadOnlyList<OccupationProvinceData> occupatedProvincesList => _occupatedProvincesList;

    /// <summary>The player's army has taken the province.</summary>
    public void PlayerOccupatedProvince(int provinceIndex)
    {
        if (map.GetProvince(provinceIndex) is not { } province)
            return;
        if (!_occupatedProvincesList.Exists(entry => entry.provinceIndex == provinceIndex))
            _occupatedProvincesList.Add(new() { provinceIndex = provinceIndex, occupatedCountryIndex = province.countryIndex });
        ColoredOccupatedProvince(provinceIndex);
        province.ProvinceOccupation.Occupated(CountryIndex);
    }

    /// <summary>Gives a country back what the player holds of it.</summary>
    public void RemoveOccupatedProvince(int countryIndex)
    {
        foreach (var entry in _occupatedProvincesList.Where(entry => entry.occupatedCountryIndex == countryIndex).ToList())
        {
            _occupatedProvincesList.Remove(entry);
            map.Provinces[entry.provinceIndex].ProvinceOccupation.UnOccupation();
            map.UncolourProvince(entry.provinceIndex);
        }
    }

    private void ColoredOccupatedProvince(int provinceIndex) => map.ColourProvince(provinceIndex, new ProvinceSurface(
        Services.GameSettings.GetCountryColorByIndex(CountryIndex), Services.StaticData.CountryRebelConfigs.OccupatedTexture?.Key, OnlyMainRegion: true));
}
