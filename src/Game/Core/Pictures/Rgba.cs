namespace Kestrava.Game.Core;

/// <summary>A colour with channels from 0 to 1, as the look of the map is set and stored.</summary>
public record struct Rgba(float r, float g, float b, float a)
{
    public float r = r, g = g, b = b, a = a;

    public readonly Rgba32 To32() => new(ToByte(r), ToByte(g), ToByte(b), ToByte(a));

    public static Rgba From(Rgba32 colour) => new(colour.r / 255f, colour.g / 255f, colour.b / 255f, colour.a / 255f);

    private static byte ToByte(float channel) => (byte)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}

/// <summary>A colour with channels from 0 to 255, as countries carry it.</summary>
public record struct Rgba32(byte r, byte g, byte b, byte a = 255)
{
    public byte r = r, g = g, b = b, a = a;

    /// <summary>A colour on the way to another: at 0 this one, at 1 the other.</summary>
    public readonly Rgba32 Towards(Rgba32 other, float share)
    {
        return new Rgba32(Mix(r, other.r), Mix(g, other.g), Mix(b, other.b), a);

        byte Mix(byte from, byte to) => (byte)MathF.Round(from + (to - from) * share);
    }
}
