using Kestrava.Engine.Geography;

namespace Kestrava.MapBuilder;

/// <summary>
/// Straits and canals that are narrower than a cell of the sea grid. The ends lie in open water.
/// </summary>
public static class SeaChannels
{
    public static IReadOnlyList<MapPoint[]> All { get; } =
    [
        Line((-6.4, 35.9), (-5.9, 35.93), (-5.4, 35.98), (-4.9, 36.0)), // Gibraltar
        Line((25.4, 39.8), (26.1, 40.0), (26.37, 40.15), (26.7, 40.4), (27.4, 40.6)), // Dardanelles
        Line((28.4, 40.8), (28.97, 40.97), (29.06, 41.1), (29.13, 41.22), (29.4, 41.6)), // Bosporus
        Line((36.4, 44.7), (36.55, 45.1), (36.6, 45.35), (36.9, 45.9)), // Kerch
        Line((11.4, 56.4), (10.9, 55.75), (11.0, 55.35), (10.95, 55.0), (10.87, 54.85), (10.85, 54.6), (11.0, 54.4)), // Great Belt
        Line((42.9, 13.4), (43.25, 12.75), (43.45, 12.5), (44.0, 12.1)), // Bab el-Mandeb
        Line((55.4, 26.1), (56.3, 26.6), (56.8, 26.4), (57.0, 25.6)), // Hormuz
        Line((-71.4, 11.6), (-71.55, 11.0), (-71.6, 10.6), (-71.6, 10.1)), // Maracaibo
        Line((32.4, 31.7), (32.31, 31.2), (32.3, 30.6), (32.55, 29.95), (32.6, 29.6), (32.85, 29.0), (33.15, 28.55), (33.6, 28.05), (34.1, 27.4)), // Suez
        Line((-79.9, 9.7), (-79.92, 9.35), (-79.6, 9.0), (-79.5, 8.6)), // Panama
    ];

    private static MapPoint[] Line(params (double Longitude, double Latitude)[] points) =>
        [.. points.Select(point => MapPoint.FromDegrees(point.Longitude, point.Latitude))];
}
