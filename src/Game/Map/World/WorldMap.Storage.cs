using System.Globalization;
using System.Text.Json;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Core;

namespace Kestrava.Game.Map;

/// <summary>How the map starts in a period, and how it travels in a saved game.</summary>
public sealed partial class WorldMap
{
    private static readonly JsonSerializerOptions _readable = new()
    {
        WriteIndented = true,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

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

    /// <summary>Hands out the land and sets the attributes as they were on the first day of a period.</summary>
    public void StartPeriod(IReadOnlyList<PeriodProvince> provinces)
    {
        var land = _countries.Select(_ => new List<Province>()).ToArray();
        for (var i = 0; i < _provinces.Count; i++)
        {
            var start = i < provinces.Count ? provinces[i] : null;
            land[start?.Owner ?? 0].Add(_provinces[i]);
            _provinces[i].Attributes.Clear();
            if (start is not null)
                SetAttributes(_provinces[i].Attributes, start);
            _provinces[i].ReadAttributes();
        }
        for (var i = 0; i < land.Length; i++)
            _countries[i].SetProvinces(land[i]);
        MarkBordersChanged();
    }

    public string ExportCountries() => PlainJson.Write(_countries
        .Select(country => new StoredCountry { name = country.name, customLabel = country.customLabel, continent = country.Continent })
        .ToList());

    public string ExportProvinces()
    {
        var places = new int[_provinces.Count];
        foreach (var country in _countries)
        {
            for (var place = 0; place < country.provinces.Count; place++)
                places[country.provinces[place].Index] = place;
        }
        return PlainJson.Write(_provinces
            .Select(province => new StoredProvince { name = province.name, countryIndex = province.countryIndex, place = places[province.Index] })
            .ToList());
    }

    /// <summary>Puts stored countries back; those founded while playing are founded again.</summary>
    /// <exception cref="JsonException">The text is none that <see cref="ExportCountries"/> has written.</exception>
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
    /// <exception cref="JsonException">The text is none that <see cref="ExportProvinces"/> has written, or names an unknown country.</exception>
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

    public string ExportCountryAttributes() => Export(_countries.Select(country => country.Attributes));

    public string ExportProvinceAttributes() => Export(_provinces.Select(province => province.Attributes));

    /// <exception cref="JsonException">The text is none that <see cref="ExportCountryAttributes"/> has written.</exception>
    public void ImportCountryAttributes(string text) => Import(text, index => GetCountry(index)?.Attributes);

    /// <exception cref="JsonException">The text is none that <see cref="ExportProvinceAttributes"/> has written.</exception>
    public void ImportProvinceAttributes(string text) => Import(text, index => GetProvince(index)?.Attributes);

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

    /// <summary>Writes what has attributes, by index.</summary>
    private static string Export(IEnumerable<Dictionary<string, string>> all) => JsonSerializer.Serialize(
        all.Select((attributes, index) => (attributes, index))
            .Where(entry => entry.attributes.Count > 0)
            .ToDictionary(entry => entry.index, entry => entry.attributes),
        _readable);

    private static void Import(string text, Func<int, Dictionary<string, string>?> find)
    {
        foreach (var (index, stored) in JsonSerializer.Deserialize<Dictionary<int, Dictionary<string, string>>>(text) ?? [])
        {
            if (find(index) is not { } attributes)
                continue;
            attributes.Clear();
            foreach (var (key, value) in stored)
                attributes[key] = value;
        }
    }

    private sealed class StoredCountry
    {
        public string name = "";
        public string customLabel = "";
        public string continent = "";
    }

    private sealed class StoredProvince
    {
        public string name = "";
        public int countryIndex;

        /// <summary>Its place in the list of its country, whose order decides what computer players look at first.</summary>
        public int place;
    }
}
