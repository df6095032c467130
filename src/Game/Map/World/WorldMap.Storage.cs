using System.Globalization;
using System.Text.Json;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>How the map starts in a period, and how it travels in a saved game.</summary>
public sealed partial class WorldMap
{
    /// <summary>Takes the map back to the first day of a period, with the names of that time.</summary>
    public void StartPeriod(Core.Period period)
    {
        StartPeriod(period.provincesAttributeDefault);
        foreach (var country in period.allCountriesConfigs)
        {
            if (GetCountry(country.CountryIndex) is { } onMap)
                onMap.name = country.CountryName;
        }
    }

    /// <summary>Hands out the land and sets names and attributes as they were on the first day of a period.</summary>
    public void StartPeriod(IReadOnlyList<PeriodProvince> provinces)
    {
        var land = _countries.Select(_ => new List<Province>()).ToArray();
        for (var i = 0; i < _provinces.Count; i++)
        {
            var start = i < provinces.Count ? provinces[i] : null;
            land[start?.Owner ?? 0].Add(_provinces[i]);
            _provinces[i].name = start?.Name ?? _provinces[i].Shape.Name;
            _provinces[i].Attributes.Clear();
            if (start is not null)
                SetAttributes(_provinces[i].Attributes, start);
            _provinces[i].ReadAttributes();
        }
        for (var i = 0; i < land.Length; i++)
            _countries[i].SetProvinces(land[i]);
        MarkBordersChanged();
    }

    /// <summary>The map as it is now, to be written down later.</summary>
    public StoredMap Export()
    {
        var places = new int[_provinces.Count];
        foreach (var country in _countries)
        {
            for (var place = 0; place < country.provinces.Count; place++)
                places[country.provinces[place].Index] = place;
        }
        return new StoredMap(
            _countries.ConvertAll(country => new StoredCountry { name = country.name, customLabel = country.customLabel, continent = country.Continent }),
            _provinces.ConvertAll(province => new StoredProvince { name = province.name, countryIndex = province.countryIndex, place = places[province.Index] }),
            _countries.ConvertAll(country => new Dictionary<string, string>(country.Attributes)));
    }

    /// <summary>Puts stored countries back; those founded while playing are founded again.</summary>
    /// <exception cref="JsonException">The text is none that <see cref="StoredMap.Countries"/> has written.</exception>
    public void ImportCountries(string text)
    {
        var stored = PlainJson.Read<List<StoredCountry>>(text);
        for (var i = 0; i < stored.Count; i++)
        {
            if (i == _countries.Count)
                CreateCountry(stored[i].name, stored[i].continent);
            _countries[i].name = stored[i].name;
            _countries[i].customLabel = stored[i].customLabel;
            _countries[i].Continent = stored[i].continent;
        }
    }

    /// <summary>Puts stored provinces back under their owners. The countries must be there already.</summary>
    /// <exception cref="JsonException">The text is none that <see cref="StoredMap.Provinces"/> has written, or names an unknown country.</exception>
    public void ImportProvinces(string text)
    {
        var stored = PlainJson.Read<List<StoredProvince>>(text);
        if (stored.Exists(province => GetCountry(province.countryIndex) is null))
            throw new JsonException("A province belongs to a country that the map does not have.");
        for (var i = 0; i < stored.Count; i++)
        {
            if (i == _provinces.Count)
                CreateProvince(stored[i].name, stored[i].countryIndex);
            _provinces[i].name = stored[i].name;
        }
        var owners = stored.Select((province, index) => (province, index)).ToLookup(entry => entry.province.countryIndex);
        foreach (var country in _countries)
            country.SetProvinces(owners[country.Index].OrderBy(entry => entry.province.place).Select(entry => _provinces[entry.index]));
        MarkBordersChanged();
    }

    /// <summary>Puts stored attributes back. A country that the text leaves out has none.</summary>
    /// <exception cref="JsonException">The text is none that <see cref="StoredMap.CountryAttributes"/> has written; nothing has changed then.</exception>
    public void ImportCountryAttributes(string text)
    {
        var stored = ReadAttributes(text);
        foreach (var country in _countries)
            Replace(country.Attributes, stored.GetValueOrDefault(country.Index, []));
    }

    /// <exception cref="JsonException">The text does not hold attributes by index; nothing has changed then.</exception>
    public void ImportProvinceAttributes(string text)
    {
        foreach (var (index, stored) in ReadAttributes(text))
        {
            if (GetProvince(index) is { } province)
                Replace(province.Attributes, stored);
        }
    }

    private static void SetAttributes(Dictionary<string, string> attributes, PeriodProvince start)
    {
        attributes["Population"] = start.Population.ToString(CultureInfo.InvariantCulture);
        attributes["GDP"] = start.GDP.ToString(CultureInfo.InvariantCulture);
        attributes["Motherland"] = start.Motherland.ToString(CultureInfo.InvariantCulture);
        SetKind<TerrainType>(attributes, "Terrain", start.Terrain);
        SetKind<ReligionType>(attributes, "Religion", start.Religion);
        SetKind<CultureType>(attributes, "Culture", start.Culture);
        if (start.Buildings.Count > 0)
        {
            var buildings = start.Buildings.Select(building => new { Type = (int)Enum.Parse<BuildingType>(building.Type), building.Level });
            attributes["Buildings"] = JsonSerializer.Serialize(new { Buildings = buildings });
        }
    }

    /// <summary>Kinds are named in the data and stored by their number.</summary>
    private static void SetKind<T>(Dictionary<string, string> attributes, string key, string? name) where T : struct, Enum
    {
        if (name is not null)
            attributes[key] = Enum.Parse<T>(name).ToString("D");
    }

    private static Dictionary<int, Dictionary<string, string>> ReadAttributes(string text)
    {
        var stored = JsonSerializer.Deserialize<Dictionary<int, Dictionary<string, string>>>(text) ?? [];
        return stored.ContainsValue(null!) ? throw new JsonException("Something has no list of attributes.") : stored;
    }

    private static void Replace(Dictionary<string, string> attributes, Dictionary<string, string> stored)
    {
        attributes.Clear();
        foreach (var (key, value) in stored)
            attributes[key] = value;
    }
}
