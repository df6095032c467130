using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>The game's colours for painters.</summary>
internal static class Colours
{
    public static SKColor ToSkia(this Rgba colour) =>
        new(ToByte(colour.r), ToByte(colour.g), ToByte(colour.b), ToByte(colour.a));

    public static SKColor ToSkia(this Rgba32 colour) => new(colour.r, colour.g, colour.b, colour.a);

    /// <summary>The colour that another one laid over this gives, without its own transparency.</summary>
    public static SKColor Mix(this SKColor below, SKColor above, float share)
    {
        share = Math.Clamp(share, 0, 1);
        return new SKColor(Mix(below.Red, above.Red, share), Mix(below.Green, above.Green, share), Mix(below.Blue, above.Blue, share));
    }

    public static SKColor Fade(this SKColor colour, float opacity) => colour.WithAlpha((byte)(colour.Alpha * Math.Clamp(opacity, 0, 1)));

    private static byte Mix(byte below, byte above, float share) => (byte)MathF.Round(below + (above - below) * share);

    private static byte ToByte(float channel) => (byte)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}
