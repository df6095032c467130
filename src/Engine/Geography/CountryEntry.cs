using System.Text.Json;

namespace Kestrava.Engine.Geography;

/// <summary>A country of the file data/world/countries.json. Its place in the file is its number in every period.</summary>
public sealed record CountryEntry(int Index, string Name, string Continent)
{
    /// <exception cref="WorldFileException">The file is missing or damaged.</exception>
    public static IReadOnlyList<CountryEntry> ReadAll()
    {
        var path = Path.Combine(Folders.Data, "world", "countries.json");
        try
        {
            return JsonSerializer.Deserialize<CountryEntry[]>(File.ReadAllText(path)) ?? [];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            throw new WorldFileException($"{path} cannot be read: {exception.Message}", exception);
        }
    }
}
