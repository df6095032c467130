using System.Text.Json;

namespace Kestrava.MapBuilder.Sources;

/// <summary>A country of the game, with its people (in thousands) and product in each period.</summary>
public sealed record Country(int Index, string Code, string Name, string Continent, IReadOnlyDictionary<int, (double People, double Product)> Figures)
{
    public static IReadOnlyList<int> Years { get; } = [2025, 1990, 1960];

    public static List<Country> ReadAll()
    {
        var periods = Years.ToDictionary(year => year, year => ReadArray(SourceFolder.CountriesOf(year)));
        return [.. ReadArray(Path.Combine(SourceFolder.World, "countries.json")).Select((entry, index) => new Country(
            index,
            entry.GetProperty("Code").GetString()!,
            entry.GetProperty("Name").GetString()!,
            entry.GetProperty("Continent").GetString()!,
            Years.ToDictionary(year => year, year => ReadFigures(periods[year][index]))))];
    }

    private static (double People, double Product) ReadFigures(JsonElement record) =>
        (record.GetProperty("CountryPopulation").GetDouble(), record.GetProperty("GDP").GetDouble());

    private static JsonElement[] ReadArray(string path) => [.. JsonDocument.Parse(File.ReadAllText(path)).RootElement.EnumerateArray()];
}
