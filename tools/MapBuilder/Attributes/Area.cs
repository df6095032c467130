using Kestrava.Engine.Geography;

namespace Kestrava.MapBuilder.Attributes;

/// <summary>What holds along a line on the map: a mountain range, a desert, the land of a people.</summary>
/// <param name="Value">What holds there.</param>
/// <param name="Km">How far from the line it holds.</param>
/// <param name="Line">Longitudes and latitudes; a single point stands for a round area.</param>
public sealed record Area<T>(T Value, double Km, params (double Longitude, double Latitude)[] Line)
{
    private const int LooksPerLeg = 12;

    public bool Covers(MapPoint place)
    {
        var points = Line.Select(point => MapPoint.FromDegrees(point.Longitude, point.Latitude)).ToArray();
        return points.Length == 1
            ? points[0].KmTo(place) <= Km
            : points.Zip(points.Skip(1)).Any(leg => IsNear(leg.First, leg.Second, place));
    }

    private bool IsNear(MapPoint from, MapPoint to, MapPoint place) =>
        Enumerable.Range(0, LooksPerLeg + 1).Any(look => from.Towards(to, (float)look / LooksPerLeg).KmTo(place) <= Km);
}
