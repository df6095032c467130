using System.Text.Json;
using Kestrava.MapBuilder.Sources;

namespace Kestrava.MapBuilder;

/// <summary>A province whose number the game knows.</summary>
/// <param name="Index">Its place among the provinces.</param>
/// <param name="Name">Its name on the map.</param>
/// <param name="Regions">The regions of the source layer that it is made of.</param>
/// <param name="Role">What the game uses it for.</param>
/// <param name="StartsEmpty">Whether nothing may stand there at the start, since a lesson builds there.</param>
public sealed record FixedProvince(int Index, string Name, string[] Regions, string Role, bool StartsEmpty = false);

/// <summary>A country whose number the game knows.</summary>
public sealed record FixedCountry(int Index, string Name, string Role);

/// <summary>The places to which the tutorial, the campaigns and the message log refer by number.</summary>
public sealed record Places(FixedCountry[] Countries, FixedProvince[] Provinces)
{
    /// <summary>The eastern states of Germany, which were a country of their own; the game knows them by name.</summary>
    private static readonly Dictionary<string, string> _keptWhole = new()
    {
        ["DEU-1599"] = "Berlin",
        ["DEU-1577"] = "Thuringia",
        ["DEU-1600"] = "Saxony-Anhalt",
        ["DEU-1601"] = "Saxony",
        ["DEU-3487"] = "Brandenburg",
        ["DEU-3488"] = "Mecklenburg-Vorpommern",
    };

    public static Places Read() =>
        JsonSerializer.Deserialize<Places>(File.ReadAllText(Path.Combine(SourceFolder.World, "places.json")))!;

    /// <summary>Whether a region is neither joined with others nor cut.</summary>
    public bool IsFixed(string region) => _keptWhole.ContainsKey(region) || Provinces.Any(place => place.Regions.Contains(region));

    /// <summary>The name of a province that the game knows by number or name.</summary>
    public string? NameOf(int index, string mainRegion) =>
        Provinces.FirstOrDefault(place => place.Index == index)?.Name ?? _keptWhole.GetValueOrDefault(mainRegion);

    public bool StartsEmpty(int index) => Provinces.Any(place => place.Index == index && place.StartsEmpty);

    /// <summary>A city state would have one province by its size, and nothing to play with.</summary>
    public int? CountProvinces(string country) => country == "SGP" ? 3 : null;
}
