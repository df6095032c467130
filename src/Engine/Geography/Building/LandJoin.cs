using System.Text.Json;

namespace Kestrava.Engine.Geography;

/// <summary>A point of the earth as people write it.</summary>
public sealed record Degrees(double Longitude, double Latitude)
{
    public static Degrees Of(MapPoint point) => new(Math.Round(point.Longitude, 5), Math.Round(point.Latitude, 5));

    public MapPoint ToMap() => MapPoint.FromDegrees(Longitude, Latitude);

    public override string ToString() => FormattableString.Invariant($"{Longitude:0.##}, {Latitude:0.##}");
}

/// <summary>
/// A piece of land that is to belong to another province. Both are told by points of the ground, which stay where they are
/// when the map's maker gives the provinces new numbers.
/// </summary>
/// <param name="Piece">A point of the piece. Islands follow their mainland unless they have a join of their own.</param>
/// <param name="Province">A point of the province that takes it in, wherever that land belongs by now.</param>
public sealed record LandJoin(Degrees Piece, Degrees Province)
{
    private static readonly JsonSerializerOptions _json = new()
    {
        RespectRequiredConstructorParameters = true,
        RespectNullableAnnotations = true,
    };

    /// <exception cref="JsonException">The text is none that <see cref="WriteAll"/> has written.</exception>
    public static IReadOnlyList<LandJoin> ReadAll(string text)
    {
        var joins = JsonSerializer.Deserialize<LandJoin[]>(text, _json);
        return joins is null || joins.Contains(null) ? throw new JsonException("It is no list of joins.") : joins;
    }

    /// <summary>One join a line.</summary>
    public static string WriteAll(IEnumerable<LandJoin> joins) =>
        $"[\n{string.Join(",\n", joins.Select(join => "  " + JsonSerializer.Serialize(join, _json)))}\n]\n";
}
