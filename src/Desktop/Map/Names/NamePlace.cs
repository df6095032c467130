using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>Where the name of a country stands: its letters as one shape on the drawn plane.</summary>
/// <param name="Country">The country's index.</param>
/// <param name="Text">What is written there. Another language or the player may change it.</param>
/// <param name="Letters">The outline of all letters, bent and spread to fit the land.</param>
/// <param name="Boxes">What each of the letters covers.</param>
/// <param name="Size">The height of its capitals on the plane.</param>
internal sealed record NamePlace(int Country, string Text, SKPath Letters, IReadOnlyList<SKRect> Boxes, float Size)
{
    public SKRect Box { get; } = Letters.TightBounds;
}
