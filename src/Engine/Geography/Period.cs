using System.Collections.Concurrent;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Kestrava.Engine.Geography;

/// <summary>A building that stands at the start, by the game's name for its type; level 0 is the first one.</summary>
public sealed record StartBuilding(string Type, int Level);

/// <summary>A province on the first day of a period.</summary>
public sealed record PeriodProvince
{
    /// <summary>What it was called then, if that is not its name on the world map.</summary>
    public string? Name { get; init; }

    /// <summary>The index of the country that holds it.</summary>
    public required int Owner { get; init; }

    /// <summary>Thousands of people.</summary>
    public required float Population { get; init; }

    /// <summary>Gross product in thousand million.</summary>
    public required float GDP { get; init; }

    /// <summary>The country it belongs to by birth.</summary>
    public required int Motherland { get; init; }

    /// <summary>The game's name for the kind of terrain; only the present-day period has it, like the next two.</summary>
    public string? Terrain { get; init; }

    public string? Religion { get; init; }

    public string? Culture { get; init; }

    public IReadOnlyList<StartBuilding> Buildings { get; init; } = [];
}

/// <summary>Who holds what on the first day of a year, in the file data/world/&lt;year&gt;.json.</summary>
public sealed record Period
{
    private const int PresentYear = 2025;

    private static readonly ConcurrentDictionary<int, Lazy<Task<Period>>> _shipped = [];

    /// <summary>Countries that no computer plays: country 0, those without land and those too small to be hit on the map.</summary>
    public required IReadOnlyList<int> NonPlayers { get; init; }

    /// <summary>One entry for every province of the world, in order, the empty province 0 included.</summary>
    public required IReadOnlyList<PeriodProvince> Provinces { get; init; }

    /// <summary>A period that ships with the game. Reading it begins in the background with the first use.</summary>
    public static Task<Period> Shipped(int year) => _shipped.GetOrAdd(year, first => new Lazy<Task<Period>>(() => Task.Run(() => ReadShipped(first)))).Value;

    /// <exception cref="WorldFileException">The file is missing or damaged.</exception>
    public static Period Read(int year) => Read(Path.Combine(Folders.Data, "world", $"{year}.json"));

    /// <inheritdoc cref="Read(int)"/>
    public static Period Read(string path)
    {
        try
        {
            using var file = File.OpenRead(path);
            return JsonSerializer.Deserialize<Period>(file, _json) ?? throw new JsonException("It is empty.");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            throw new WorldFileException($"{path} cannot be read: {exception.Message}", exception);
        }
    }

    /// <summary>Writes one province a line, so that a change shows as one line.</summary>
    public void Write(string path)
    {
        var provinces = string.Join(",\n", Provinces.Select(province => "    " + JsonSerializer.Serialize(province, _json)));
        SafeFile.Write(path, $$"""
            {
              "NonPlayers": {{JsonSerializer.Serialize(NonPlayers)}},
              "Provinces": [
            {{provinces}}
              ]
            }

            """.ReplaceLineEndings("\n"));
    }

    /// <summary>Terrain, faith and ways of life are told for the present only, and hold for the decades before it too.</summary>
    private static async Task<Period> ReadShipped(int year)
    {
        var period = Read(year);
        if (year == PresentYear)
            return period;
        var present = await Shipped(PresentYear);
        return period with
        {
            Provinces =
            [
                .. period.Provinces.Zip(
                    present.Provinces,
                    (then, now) => then with { Terrain = now.Terrain, Religion = now.Religion, Culture = now.Culture }),
            ],
        };
    }

    private static readonly JsonSerializerOptions _json = new()
    {
        // Names stand as people read them.
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        DefaultIgnoreCondition = System.Text.Json.Serialization.JsonIgnoreCondition.WhenWritingNull,
        UnmappedMemberHandling = System.Text.Json.Serialization.JsonUnmappedMemberHandling.Disallow,
    };
}
