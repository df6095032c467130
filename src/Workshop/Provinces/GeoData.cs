using System.Text.Json;
using Kestrava.Engine;
using Kestrava.Engine.Geography;
using Kestrava.Game.Map;

namespace Kestrava.Workshop.Provinces;

/// <summary>Writes the map down in texts and reads it back, with the land that has moved.</summary>
public sealed class GeoData(WorldMap map, MovedLand land)
{
    private const string Countries = "GeoData/countryGeoData.txt";
    private const string Provinces = "GeoData/provinceGeoData.txt";
    private const string Cities = "GeoData/cityGeoData.txt";
    private const string Joins = "GeoData/joins.json";

    public static string Folder => ToolFile.PathOf("GeoData");

    public void Save()
    {
        var stored = map.Export();
        ToolFile.Write(Countries, stored.Countries);
        ToolFile.Write(Provinces, stored.Provinces);
        // The map has none.
        ToolFile.Write(Cities, "[]");
        ToolFile.Write(Joins, LandJoin.WriteAll(land.Joins));
    }

    /// <exception cref="IOException">A file is missing or locked; nothing has changed then.</exception>
    /// <exception cref="JsonException">A file is damaged or belongs to another world; nothing has changed then.</exception>
    public void Load()
    {
        var countries = ToolFile.Read(Countries, text => Checked<StoredCountry>(text, map.Countries.Count, _ => true));
        var provinces = ToolFile.Read(Provinces, text => Checked<StoredProvince>(text, map.Provinces.Count, province => map.GetCountry(province.countryIndex) is not null));
        land.Restore(ToolFile.Read(Joins, LandJoin.ReadAll));
        map.ImportCountries(countries);
        map.ImportProvinces(provinces);
    }

    private static string Checked<T>(string text, int count, Func<T, bool> isPossible)
    {
        var entries = PlainJson.Read<List<T?>?>(text);
        return entries?.Count == count && entries.TrueForAll(entry => entry is not null && isPossible(entry))
            ? text
            : throw new JsonException("It belongs to another world.");
    }
}
