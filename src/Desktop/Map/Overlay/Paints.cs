using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Brushes and pens for all that is drawn live over the land.</summary>
internal static class Paints
{
    /// <summary>Smooth, but still quick, for pictures that are turned or stretched.</summary>
    public static SKSamplingOptions Smooth { get; } = new(SKFilterMode.Linear);

    /// <summary>For pictures that are made much smaller.</summary>
    public static SKSamplingOptions Shrunk { get; } = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public static SKPaint Fill(SKColor colour) => new() { IsAntialias = true, Color = colour };

    public static SKPaint Line(SKColor colour, float width) => new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        Color = colour,
        StrokeWidth = width,
        StrokeJoin = SKStrokeJoin.Round,
    };
}
