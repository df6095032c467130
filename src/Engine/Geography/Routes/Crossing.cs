using System.Text.Json;

namespace Kestrava.Engine.Geography;

/// <summary>
/// A bridge, dam or tunnel that joins two shores for whoever goes on foot. It leads across in a straight line and makes
/// nobody a neighbour.
/// </summary>
/// <param name="From">The last place on one shore.</param>
/// <param name="To">The first place on the other.</param>
public sealed record Crossing(string Name, MapPoint From, MapPoint To)
{
    public const string FileName = "crossings.json";

    /// <summary>Whether a point lies on the way across, give or take a few steps.</summary>
    public bool Passes(MapPoint point)
    {
        const float Slack = 0.2f;
        return From.KmTo(point) + point.KmTo(To) <= From.KmTo(To) + Slack;
    }

    /// <exception cref="WorldFileException">The file is missing or damaged.</exception>
    public static IReadOnlyList<Crossing> ReadAll(string path)
    {
        try
        {
            var entries = JsonSerializer.Deserialize<Entry[]>(File.ReadAllText(path)) ?? [];
            return [.. entries.Select(entry => new Crossing(entry.Name, PointOf(entry.From), PointOf(entry.To)))];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException or IndexOutOfRangeException or NullReferenceException)
        {
            throw new WorldFileException($"{path} cannot be read: {exception.Message}", exception);
        }
    }

    private static MapPoint PointOf(double[] place) => MapPoint.FromDegrees(place[0], place[1]);

    /// <summary>Places are given as longitude and latitude.</summary>
    private sealed record Entry(string Name, double[] From, double[] To);
}
