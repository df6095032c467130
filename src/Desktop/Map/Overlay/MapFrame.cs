using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>
/// Everything that lies over the land in one frame, from the ground up. It is made anew for each frame and never
/// changed afterwards: the window may draw it on another thread, and more than once. Sizes are in pixels.
/// </summary>
internal sealed record MapFrame(MapView View)
{
    public IReadOnlyList<MapArea> Areas { get; init; } = [];

    public IReadOnlyList<MapRing> Rings { get; init; } = [];

    public IReadOnlyList<MapPath> Lines { get; init; } = [];

    public IReadOnlyList<MapIcon> Icons { get; init; } = [];
}

/// <summary>Land that is lit up, such as the province under the pointer.</summary>
internal readonly record struct MapArea(SKPath Shape, SKColor Fill, SKColor Outline, float OutlineWidth);

/// <summary>A band of a circle on the globe, between two shares of its radius.</summary>
internal readonly record struct MapRing(SKRect Bounds, float Start, float End, SKColor Colour);

/// <summary>A route or a flight.</summary>
internal sealed record MapPath(SKPoint[] Points, SKColor Colour, float Width)
{
    /// <summary>Length of a dash, and of the gap after it, on the plane; 0 draws the line in one.</summary>
    public float Dash { get; init; }

    /// <summary>By how many dashes the pattern has moved on.</summary>
    public float DashShift { get; init; }
}

/// <summary>An army, building or other small picture, already in its final size.</summary>
internal readonly record struct MapIcon(SKImage Picture, SKPoint Place, float Angle = 0);
