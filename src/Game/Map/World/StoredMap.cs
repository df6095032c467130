using System.Text.Json;
using Kestrava.Engine;

namespace Kestrava.Game.Map;

/// <summary>The map at one moment of a game. Its texts are long, so each is written only when somebody reads it.</summary>
public sealed class StoredMap(
    List<StoredCountry> countries,
    List<StoredProvince> provinces,
    List<Dictionary<string, string>> countryAttributes)
{
    private static readonly JsonSerializerOptions _readable = new()
    {
        WriteIndented = true,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    public string Countries => PlainJson.Write(countries);

    public string Provinces => PlainJson.Write(provinces);

    /// <summary>What has attributes, by index. Those of provinces tell how the land began, which the period knows.</summary>
    public string CountryAttributes => JsonSerializer.Serialize(
        countryAttributes.Select((attributes, index) => (attributes, index))
            .Where(entry => entry.attributes.Count > 0)
            .ToDictionary(entry => entry.index, entry => entry.attributes),
        _readable);
}

public sealed class StoredCountry
{
    public string name = "";
    public string customLabel = "";
    public string continent = "";
}

public sealed class StoredProvince
{
    public string name = "";
    public int countryIndex;

    /// <summary>Its place in the list of its country, whose order decides what computer players look at first.</summary>
    public int place;
}
