using Kestrava.Game.Core;
using SkiaSharp;

namespace Kestrava.Desktop.Map;

/// <summary>The game's colours for painters. Most are those of the theme.</summary>
internal static class Colours
{
    public static readonly SKColor Night = new(0x0C, 0x13, 0x1B);
    public static readonly SKColor Panel = new(0x17, 0x22, 0x2E);
    public static readonly SKColor EnemyPanel = new(0x2B, 0x16, 0x19);
    public static readonly SKColor Line = new(0x5B, 0x75, 0x90);
    public static readonly SKColor Text = new(0xF1, 0xF4, 0xF6);
    public static readonly SKColor Accent = new(0xE3, 0xA8, 0x57);
    public static readonly SKColor Bright = new(0xFF, 0xD0, 0x8A);
    public static readonly SKColor Bad = new(0xE5, 0x80, 0x6F);
    public static readonly SKColor Good = new(0x7C, 0xC5, 0x96);

    /// <summary>The selected army, and where it goes.</summary>
    public static readonly SKColor Selection = new(0x6F, 0xE0, 0x8A);

    /// <summary>The dark edge that keeps light lines and figures visible on light ground.</summary>
    public static readonly SKColor Edge = new(0x0A, 0x12, 0x1A);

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
