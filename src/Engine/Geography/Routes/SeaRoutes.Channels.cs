namespace Kestrava.Engine.Geography;

/// <summary>Leads ships out of straits and canals in which they have halted: the sea grid is not to be seen from there.</summary>
internal sealed partial class SeaRoutes
{
    // Some forty metres, for the rounding of a place between two points.
    private const float ChannelWidth = 1e-6f;

    // Ships cut the bends of a wide strait.
    private const float MostFromChannel = 0.002f;

    /// <summary>Whether the point lies on the line that ships follow through a strait or canal, which may have land on the map.</summary>
    public bool IsOnChannel(MapPoint point) => FindChannel(point) is { } place && place.Point.PlaneDistance(point) < ChannelWidth;

    /// <summary>The ways from a point to the sea grid: a straight one to each water that is near, else those to both ends of the channel.</summary>
    private IReadOnlyList<(int Cell, MapPoint[] Line)> WaysOut(MapPoint point)
    {
        if (StraightWays(point, HarbourReach) is { Count: > 0 } near)
            return near;
        if (FindChannel(point) is not { } place)
            return StraightWays(point, FarthestView);
        (int Cell, MapPoint[] Line)[] ways =
        [
            (CellInSight(place.Line[0]), [point, place.Point, .. place.Line[..place.Next].Reverse()]),
            (CellInSight(place.Line[^1]), [point, place.Point, .. place.Line[place.Next..]]),
        ];
        return [.. ways.Where(way => way.Cell >= 0)];
    }

    private List<(int Cell, MapPoint[] Line)> StraightWays(MapPoint point, int reach) =>
    [
        .. CellsByDistance(point, reach)
            .GroupBy(cell => _waters[_blocks[cell]])
            .Select(water => FirstInSight(point, water))
            .Where(cell => cell >= 0)
            .Select(cell => (cell, new[] { point })),
    ];

    /// <summary>The nearest place on a channel that a ship at this point sees.</summary>
    private ChannelPlace? FindChannel(MapPoint point)
    {
        ChannelPlace? nearest = null;
        var distance = MostFromChannel;
        foreach (var line in _sea.Channels)
        {
            for (var next = 1; next < line.Length; next++)
            {
                var place = Segments.Nearest(line[next - 1], line[next], point);
                if (place.PlaneDistance(point) is var away && away < distance && (away < ChannelWidth || IsClear(point, place)))
                    (nearest, distance) = (new ChannelPlace(line, next, place), away);
            }
        }
        return nearest;
    }

    /// <param name="Next">The first point of the line behind the place.</param>
    private readonly record struct ChannelPlace(MapPoint[] Line, int Next, MapPoint Point);
}
