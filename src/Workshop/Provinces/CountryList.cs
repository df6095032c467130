using Kestrava.Game.Map;

namespace Kestrava.Workshop.Provinces;

/// <summary>The countries that have land on a map, in the order of their names, to choose from. The first entry is empty and means none.</summary>
public sealed class CountryList(WorldMap map)
{
    private readonly MapCountry?[] _entries =
    [
        null,
        .. map.Countries.Skip(1).Where(country => country.provinces.Count > 0).OrderBy(country => country.name, StringComparer.InvariantCulture),
    ];

    public IEnumerable<string> Names => _entries.Select(country => country?.name ?? "");

    public MapCountry? this[int entry] => _entries.ElementAtOrDefault(entry);

    public int EntryOf(int country) => Array.FindIndex(_entries, entry => entry?.Index == country);
}
