using System.Numerics;
using SkiaSharp;

namespace Kestrava.Desktop.Tactical;

/// <summary>Colours as vectors of red, green and blue up to 255: quick to mix by the million.</summary>
internal static class Pigment
{
    private const uint Opaque = 0xFF000000;
    private const uint RedAndBlue = 0x00FF00FF;
    private const uint OnlyGreen = 0x0000FF00;

    private static readonly Vector3 _most = new(255);

    public static Vector3 ToVector(this SKColor colour) => new(colour.Red, colour.Green, colour.Blue);

    public static Vector3 Mix(Vector3 below, Vector3 above, float share) => Vector3.Lerp(below, above, Math.Clamp(share, 0, 1));

    public static uint ToPixel(Vector3 colour)
    {
        colour = Vector3.Clamp(colour, Vector3.Zero, _most);
        return Opaque | (uint)colour.X << 16 | (uint)colour.Y << 8 | (uint)colour.Z;
    }

    public static SKColor ToColour(Vector3 colour, byte alpha) => new SKColor(ToPixel(colour)).WithAlpha(alpha);

    /// <summary>Mixes two opaque pixels.</summary>
    /// <param name="below">The first one.</param>
    /// <param name="above">The other one.</param>
    /// <param name="share">How much of the other one, up to 256.</param>
    public static uint Mix(uint below, uint above, uint share) => Opaque
        | ((below & RedAndBlue) * (256 - share) + (above & RedAndBlue) * share >> 8 & RedAndBlue)
        | ((below & OnlyGreen) * (256 - share) + (above & OnlyGreen) * share >> 8 & OnlyGreen);
}
