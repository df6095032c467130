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

    /// <summary>A dark edge, so that light figures stand out from light ground.</summary>
    public static SKImageFilter Rim()
    {
        using var edge = SKImageFilter.CreateDropShadow(0, 0, 0.9f, 0.9f, Colours.Edge);
        return SKImageFilter.CreateDropShadow(0, 0.8f, 0.7f, 0.7f, Colours.Edge.WithAlpha(230), edge);
    }
}
