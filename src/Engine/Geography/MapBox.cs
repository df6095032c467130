/*
 * Bounds points by a rectangle grown one point at a time, so that callers can dismiss distant
 * shapes before the exact test along their borders.
 */
using System.Runtime.CompilerServices;

namespace Kestrava.Engine.Geography;

/// <summary>An upright rectangle on the world's plane.</summary>
public readonly record struct MapBox(float Left, float Bottom, float Right, float Top)
{
    /// <summary>Holds nothing; the start for <see cref="Add(MapBox)"/>.</summary>
    public static MapBox Empty { get; } =
        new(float.PositiveInfinity, float.PositiveInfinity, float.NegativeInfinity, float.NegativeInfinity);

    /// <summary>
    /// Without the clamp, Empty would give minus infinity here.
    /// </summary>
    public float Width => Math.Max(0, Right - Left);

    public float Height => Math.Max(0, Top - Bottom);

    /// <summary>
    /// NaN in both coordinates for Empty, which adds opposite infinities.
    /// </summary>
    public MapPoint Centre => new((Left + Right) / 2, (Bottom + Top) / 2);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static MapBox Around(ReadOnlySpan<MapPoint> points)
    {
        var box = Empty;
        foreach (var point in points)
            box = box.Add(new MapBox(point.X, point.Y, point.X, point.Y));
        // Without points this is still Empty, which contains and overlaps nothing.
        return box;
    }

    public MapBox Add(MapBox other) =>
        new(Math.Min(Left, other.Left), Math.Min(Bottom, other.Bottom), Math.Max(Right, other.Right), Math.Max(Top, other.Top));

    public bool Contains(MapPoint point) => point.X >= Left && point.X <= Right && point.Y >= Bottom && point.Y <= Top;

    /// <summary>
    /// Edges count: a box ending at x = 0.2 overlaps one that starts there, if their heights meet
    /// too.
    /// </summary>
    public bool Overlaps(MapBox other) =>
        Left <= other.Right && other.Left <= Right && Bottom <= other.Top && other.Bottom <= Top;
}
